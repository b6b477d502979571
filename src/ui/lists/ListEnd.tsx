import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import type { Failure } from '@/lib/records';

import { SystemBarRoom } from '../screens/SystemBarRoom';
import { scaled } from '../sizing';
import { Text } from '../Text';
import { RetryLine } from './RetryLine';

type Props = {
  more?: boolean;
  /** Says that this is all. */
  text?: string;
  /** Set when a further page could not be loaded. */
  onRetry?: () => void;
  failure?: Failure;
};

/** The last line of a list: this is all, more is on its way, or it could not be loaded. */
export const ListEnd = ({ more = false, text = CommonString.LoadMoreListNoMore, onRetry, failure }: Props) => (
  <>
    {onRetry ? (
      <RetryLine onRetry={onRetry} failure={failure} />
    ) : (
      <Text style={styles.text}>{more ? CommonString.LoadMoreList : text}</Text>
    )}
    <SystemBarRoom />
  </>
);

const styles = scaled({
  text: { paddingVertical: 30, textAlign: 'center', fontSize: 24, lineHeight: 34, color: colors.textFaint },
});

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';

import { scaled } from '../sizing';
import { Text } from '../Text';

/** The last line of a list: this is all, or more is on its way. */
export const ListEnd = ({ more = false }: { more?: boolean }) => (
  <Text style={styles.text}>{more ? CommonString.LoadMoreList : CommonString.LoadMoreListNoMore}</Text>
);

const styles = scaled({
  text: { paddingVertical: 30, textAlign: 'center', fontSize: 24, color: colors.textFaint },
});

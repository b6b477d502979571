import nothing from '@assets/mine/starEmpty.png';
import type { ReactElement } from 'react';

import { CommonString } from '@/lib/constants';
import type { Failure } from '@/lib/records';

import { scaled } from '../sizing';
import { Spinner } from '../Spinner';
import { Empty } from './Empty';
import { LoadErrorView } from './LoadErrorView';

type Props = {
  loading: boolean;
  failed: boolean;
  failure?: Failure;
  onRetry: () => void;
  /** What stands over "重试" in place of the reason. */
  failedText?: string;
  emptyText?: string;
  /** In place of the usual picture with its text. */
  empty?: ReactElement;
};

/** Stands where a list or a screen has nothing to show: it is on its way, could not be loaded, or there is none. */
export function NoContent(props: Props) {
  const { loading, failed, failure, onRetry, failedText, emptyText = CommonString.NoDataText, empty } = props;
  if (loading) return <Spinner style={styles.spinner} />;
  if (failed) return <LoadErrorView failure={failure} errorText={failedText} onRetry={onRetry} />;
  return empty ?? <Empty icon={nothing} tips={emptyText} />;
}

const styles = scaled({ spinner: { flex: 1, minHeight: 360 } });

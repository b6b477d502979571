import type { ApiReply, UserInfo } from '@/lib/records';
import { signInFirst, UserStore } from '@/stores';
import type { Fault, Faults } from '@/ui/forms/useFaults';
import { useSubmit } from '@/ui/forms/useSubmit';
import { VelToast } from '@/ui/overlays/Toast';

type Options<Field extends string> = {
  faults?: Faults<Field>;
  check?: () => Fault<Field> | undefined;
  send: () => Promise<ApiReply<UserInfo>>;
  /** What to say when no reason is known. */
  failed: string;
  /** Shows why the service refused, in place of a toast; it may have given no reason. */
  refused?: (reason?: string) => Fault<Field>;
  closeAfter: number;
  throttle?: number;
};

/**
 * How every editor of the user's own record saves: the record is kept as the service answers it, and the editor closes.
 */
export const useRecordSave = <Field extends string = never>({
  send,
  failed,
  refused = (toast = failed) => ({ toast }),
  check,
  ...steps
}: Options<Field>) =>
  useSubmit({
    ...steps,
    check: () => signInFirst() ?? check?.(),
    send: () => UserStore.changeInfo(send),
    refused: ({ errMessage }, answered) => (answered ? refused(errMessage || undefined) : { toast: failed }),
    done: () => VelToast.success('修改成功'),
  });

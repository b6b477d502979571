import { useRoute } from '@react-navigation/native';

import type { ApiReply, UserInfo } from '@/lib/records';
import { pause } from '@/lib/times';
import { UserStore } from '@/stores';
import { useBusy } from '@/ui/hooks/useBusy';
import { VelToast } from '@/ui/overlays/Toast';

import { leaveForm } from '../fields/leaveForm';

type Options = {
  /** What to say when no reason is known. */
  failed: string;
  /** How long a success shows before the editor closes. */
  closeAfter: number;
  /** Shows why the service refused, in place of a toast. */
  onRefusal?: (message: string) => void;
};

/**
 * How every editor of the own record saves: `const [saving, save] = useRecordSave({...})`. A success closes the editor;
 * whatever fails leaves it as it is and says why.
 */
export function useRecordSave({ failed, closeAfter, onRefusal = VelToast.error }: Options) {
  const route = useRoute();
  const [saving, run] = useBusy();

  const save = (send: () => Promise<ApiReply<UserInfo>>) =>
    run(async () => {
      const outcome = await UserStore.changeInfo(send);
      if (outcome.ok) {
        VelToast.success('修改成功');
        await pause(closeAfter);
        leaveForm(route);
      } else if (outcome.answered) {
        onRefusal(outcome.failure.errMessage || failed);
      } else {
        VelToast.error(failed);
      }
    });
  return [saving, save] as const;
}

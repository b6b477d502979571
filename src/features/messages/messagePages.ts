/*
 * Loads one page of messages of a type and adds the read marks kept for guests. A request that got
 * no answer is returned as it is; a refusal or an answer without data also shows a toast.
 */
import type { MessageRecord } from '@/lib/records';
import { unanswered } from '@/lib/records';
import { ask } from '@/services/client';
import type { LoadPage } from '@/ui/lists/Pager';
import { VelToast } from '@/ui/overlays/Toast';

import { withReadMarks } from './readMarks';

const PAGE_SIZE = 10;

/** Whether a message tells of the system; both types are one list. */
export const isSystemType = (type?: string) => type === 's' || type === 'z';

export const messagePages =
  (type?: string): LoadPage<MessageRecord> =>
  async page => {
    const wanted = { page, size: PAGE_SIZE, type: isSystemType(type) ? 's,z' : type };
    const outcome = await ask('messageListRequest', wanted);
    if (!outcome.ok && !outcome.answered) return outcome;
    if (!outcome.ok || !outcome.data) {
      VelToast.toast('数据异常');
      return unanswered();
    }
    const { list = [], sent = list.length } = outcome.data;
    // A full page promises another: 10 sent means more, 9 ends the list.
    return { ok: true, data: { rows: await withReadMarks(list), more: sent >= PAGE_SIZE } };
  };

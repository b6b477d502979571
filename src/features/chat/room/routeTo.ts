import { MESSAGE_TYPES } from '@/lib/constants';
import type { ChatCreationMsg, ChatLotteryMsg, ChatMessage } from '@/lib/records';
import { kindOf } from '@/lib/roomMessages';

/** What a message leads to: a picture to be seen whole, or a page of its own. */
export function routeTo(message: ChatMessage) {
  const msg = message.body?.msg;
  switch (kindOf(message)) {
    case MESSAGE_TYPES.IMAGE:
      return { picture: msg as string };
    case MESSAGE_TYPES.LOTTERY:
      return { route: { targetLottery: msg as ChatLotteryMsg } };
    case MESSAGE_TYPES.CREATION:
      return { route: { targetCreation: msg as ChatCreationMsg } };
    case MESSAGE_TYPES.PICTURE: {
      const { targetId, issueId } = msg as { targetId?: string; issueId?: string };
      const targetPicture = targetId || issueId;
      return { route: targetPicture ? { targetPicture } : undefined };
    }
    default:
      return {};
  }
}

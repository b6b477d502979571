import { commentDraft } from '../comments/CommentDraft';

/** What the user has begun to say in a room. */
export const roomDraft = (roomId: string) => commentDraft(`room ${roomId}`);

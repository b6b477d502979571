import { draftOf, PLAIN_TEXT, textField } from '../writing/drafts';

/** What the user has begun to say in a room. */
export const roomDraft = (roomId: string) => textField(draftOf(`room ${roomId}`, PLAIN_TEXT));

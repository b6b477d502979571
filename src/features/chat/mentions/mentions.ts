/** People are mentioned by "@" and their whole nickname, up to the next blank or "@". */
import type { BatchUserInfo, ChatMessage } from '@/lib/records';

/** A mention that is being typed: where its "@" stands, and what follows it. */
export type MentionContext = { query: string; startIndex: number };

/** The ids of those whom a text mentions, each once, without the writer. */
export function getAtUsers(text: string, candidates: BatchUserInfo[], ownId?: string) {
  const names = [...text.matchAll(/@([^\s@]+)/g)].map(([, name]) => name);
  const mentioned = names.flatMap(name => candidates.filter(({ nickname }) => nickname === name));
  return [...new Set(mentioned.map(({ userId }) => userId))].filter(userId => userId && userId !== ownId);
}

/** The mention at the end of a text, if there is one. */
export function getMentionContext(text: string): MentionContext | null {
  const startIndex = text.lastIndexOf('@');
  const query = text.slice(startIndex + 1);
  return startIndex < 0 || /\s/.test(query) ? null : { query, startIndex };
}

/** Puts a nickname in the place of what is being typed, or at the end. */
export function withMention(text: string, nickname: string) {
  const context = getMentionContext(text);
  const before = context ? text.slice(0, context.startIndex) : text;
  return `${before}@${nickname.replace(/^@+/, '')} `;
}

/** The ids of those whom a message mentions, however it holds them. */
export function parseAtUserIds({ atUserIds, body, ...message }: ChatMessage): string[] {
  const { atUserId } = message as { atUserId?: unknown };
  const held = atUserIds ?? body?.atUserIds ?? atUserId ?? body?.atUserId;
  if (held === undefined || held === null) return [];
  const ids = typeof held === 'string' ? held.split(/\s+/) : [held].flat().map(String);
  return ids.filter(Boolean);
}

export const messageMentionsUser = (message: ChatMessage, userId: string) =>
  !!userId && parseAtUserIds(message).includes(userId);

import { makeAutoObservable, reaction } from 'mobx';
import { type SetStateAction, useMemo } from 'react';

import { UserStore } from '@/stores';

/** What can be written in a form. */
export type Writable<T> = {
  empty: T;
  /** Whether nothing would be lost with such a content. */
  isBlank(content: T): boolean;
};

/** One text, and nothing else. */
export const PLAIN_TEXT: Writable<{ text: string }> = { empty: { text: '' }, isBlank: ({ text }) => !text };

/** Milliseconds after which a form that was sent has surely closed. */
const FORM_CLOSES_IN = 1000;

/** Something that is being written. */
class Draft<T extends object> {
  private isSent = false;
  private readonly start: T;

  constructor(
    private readonly form: Writable<T>,
    public content: T,
  ) {
    this.start = content;
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  get isBlank() {
    return this.form.isBlank(this.content);
  }

  /** Whether the writer has changed anything that is still to be sent. */
  get isBegun() {
    return !this.isSent && !this.isBlank && this.content !== this.start;
  }

  edit(change: Partial<T> | ((content: T) => Partial<T>)) {
    this.content = { ...this.content, ...(typeof change === 'function' ? change(this.content) : change) };
  }

  reset() {
    this.content = this.form.empty;
  }

  /**
   * This content was sent. The form still shows it while it closes. After that, a form that was opened again during the
   * sending starts anew. Whatever has been typed since stays.
   */
  forget(sent: T) {
    if (this.content !== sent) return;
    this.isSent = true;
    setTimeout(() => this.content === sent && this.startAnew(), FORM_CLOSES_IN);
  }

  private startAnew() {
    this.content = this.start;
    this.isSent = false;
  }
}

type Drafts = Map<string, Draft<object>>;

/** By the user's id, which is empty for a guest. */
const draftsByWriter = new Map<string, Drafts>();
let lastWriter = UserStore.writer;

const draftsOf = (writer: string) => {
  const drafts: Drafts = draftsByWriter.get(writer) ?? new Map();
  draftsByWriter.set(writer, drafts);
  return drafts;
};

/** The drafts of whoever is using the app. What a guest has begun goes to the first user who signs in after that. */
function ownDrafts() {
  const { writer } = UserStore;
  const own = draftsOf(writer);
  if (writer !== lastWriter && !lastWriter) {
    for (const [thing, draft] of draftsOf('')) if (draft.isBegun) own.set(thing, draft);
    draftsByWriter.delete('');
  }
  lastWriter = writer;
  return own;
}

// Runs as soon as somebody signs in, since that user may sign out again without having opened any form.
reaction(() => UserStore.writer, ownDrafts);

/**
 * What the user has begun to write about something and hasn't sent. It is kept as long as the app runs. A draft that
 * nobody has changed starts anew with what is `given`.
 */
export function draftOf<T extends object>(thing: string, form: Writable<T>, given?: Partial<T>): Draft<T> {
  const own = ownDrafts();
  const known = own.get(thing) as Draft<T> | undefined;
  if (known && (!given || known.isBegun)) return known;
  const draft = new Draft(form, { ...form.empty, ...given });
  own.set(thing, draft);
  return draft;
}

/**
 * The draft of a form, for an observer. The form's name tells apart whatever it can be opened with:
 *
 *     const { content, edit, forget } = useDraft(`solution ${issueId}`, PLAIN_TEXT);
 */
export function useDraft<T extends object>(name: string, form: Writable<T>, given: Partial<T> = {}) {
  const { writer } = UserStore;
  // The other arguments are new objects each time. Only another form or another writer has another draft.
  // eslint-disable-next-line react-hooks/exhaustive-deps
  return useMemo(() => draftOf(name, form, given), [name, writer]);
}

/** The text of a draft as a field takes it. */
export const textField = ({ content, edit }: Draft<{ text: string }>) => ({
  text: content.text,
  setText: (change: SetStateAction<string>) =>
    edit(({ text }) => ({ text: typeof change === 'function' ? change(text) : change })),
});

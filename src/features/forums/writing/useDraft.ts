import { useEffect, useRef, useState } from 'react';

import { UserStore } from '@/stores';

/** What was left unsent, by form. A guest's is for whoever signs in next. */
const kept = new Map<string, { writer: string; draft: object }>();

const isFor = (writer: string) => writer === '' || writer === UserStore.userId;

function recall<T>(form: string) {
  const found = kept.get(form);
  return found && isFor(found.writer) ? { writer: found.writer, draft: found.draft as T } : undefined;
}

type Options<T> = {
  /** With what it was opened, too: each beginning has a draft of its own. */
  form: string;
  empty: T;
  given: Partial<T>;
  isBlank: (draft: T) => boolean;
};

/** All that is written on a form. Whoever leaves the form finds it there again, as long as the app runs. */
export function useDraft<T extends object>({ form, empty, given, isBlank }: Options<T>) {
  const [recalled] = useState(() => recall<T>(form));
  const [draft, setDraft] = useState<T>(recalled?.draft ?? { ...empty, ...given });
  const isSent = useRef(false);
  const blank = isBlank(draft);

  // It stays with its writer when the session ends by itself.
  const writer = useRef(recalled?.writer ?? '');
  useEffect(() => {
    writer.current = blank ? '' : UserStore.userId || writer.current;
    if (blank || isSent.current) kept.delete(form);
    else kept.set(form, { writer: writer.current, draft });
  }, [form, draft, blank]);

  return {
    draft,
    isBlank: blank,
    edit: (change: Partial<T> | ((draft: T) => Partial<T>)) =>
      setDraft(before => ({ ...before, ...(typeof change === 'function' ? change(before) : change) })),
    reset: () => setDraft(empty),
    /** It has been sent. */
    forget() {
      isSent.current = true;
      kept.delete(form);
    },
  };
}

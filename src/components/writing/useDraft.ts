import { useEffect, useRef, useState } from 'react';

import { UserStore } from '@/stores';

/** Unsent texts by form and user. A guest's go to the next user who signs in. */
const kept = new Map<string, object>();

const placesOf = (form: string) => [` ${form}`, `${UserStore.writer} ${form}`] as const;

function recall<T>(form: string) {
  const [guests, own] = placesOf(form);
  return (kept.get(guests) ?? kept.get(own)) as T | undefined;
}

function keep(form: string, draft?: object) {
  const [guests, own] = placesOf(form);
  kept.delete(guests);
  if (draft) kept.set(own, draft);
  else kept.delete(own);
}

type Options<T> = {
  /** The form's name and what it was opened with: each combination has its own draft. */
  form: string;
  empty: T;
  given?: Partial<T>;
  isBlank: (draft: T) => boolean;
};

/** All that is written on a form. It is kept when the user leaves the form, as long as the app runs. */
export function useDraft<T extends object>({ form, empty, given, isBlank }: Options<T>) {
  const [draft, setDraft] = useState<T>(() => recall(form) ?? { ...empty, ...given });
  const isSent = useRef(false);
  const blank = isBlank(draft);

  useEffect(() => {
    if (!isSent.current) keep(form, blank ? undefined : draft);
  }, [form, draft, blank]);

  return {
    draft,
    isBlank: blank,
    edit: (change: Partial<T> | ((draft: T) => Partial<T>)) =>
      setDraft(before => ({ ...before, ...(typeof change === 'function' ? change(before) : change) })),
    reset: () => setDraft(empty),
    /** The form was sent. */
    forget() {
      isSent.current = true;
      keep(form);
    },
  };
}

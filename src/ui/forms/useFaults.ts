import { useState } from 'react';

import { VelToast } from '../overlays/Toast';

/** Something that is wrong with a form, and where it is said. */
export type Fault<Field extends string = never> = {
  toast?: string;
  /** For the line beneath the fields. Without it the line stays as it is. */
  line?: string;
  /** The fields that are marked; the first of them comes into view. */
  at?: Field | Field[];
};

type Shown<Field> = { line: string; fields: Field[] };

export type Faults<Field extends string> = ReturnType<typeof useFaults<Field>>;

/** The faults that a form shows. `typing` removes them. */
export function useFaults<Field extends string = never>() {
  const [none] = useState<Shown<Field>>({ line: '', fields: [] });
  const [shown, setShown] = useState(none);
  const clear = () => setShown(none);

  return {
    line: shown.line,
    /** What the row of a field needs to know: `<FieldRow {...faults.at('phone')}>`. */
    at: (field: Field): { isWrong: boolean; soughtBy?: object } => ({
      isWrong: shown.fields.includes(field),
      // Each fault is a new record, so that one that is made again brings its field into view again.
      soughtBy: shown.fields[0] === field ? shown : undefined,
    }),
    show({ toast, line, at = [] }: Fault<Field>) {
      if (toast) VelToast.toast(toast);
      setShown(before => ({ line: line ?? before.line, fields: [at].flat() as Field[] }));
    },
    clear,
    typing:
      <T>(change: (value: T) => void) =>
      (value: T) => {
        clear();
        change(value);
      },
  };
}

import { useState } from 'react';

import { VelToast } from '@/ui/overlays/Toast';

type Faults<Field> = { line: string; fields: readonly Field[] };

/**
 * What is wrong with a form: the fields that are marked, and the line beneath them that says what to do. Whoever types
 * on has read it: `typing` takes both back.
 */
export function useFaults<Field extends string>() {
  const [none] = useState<Faults<Field>>({ line: '', fields: [] });
  const [faults, setFaults] = useState(none);
  const clear = () => setFaults(none);
  const say = (line: string, ...fields: Field[]) => setFaults({ line, fields });

  return {
    line: faults.line,
    isWrong: (field: Field) => faults.fields.includes(field),
    clear,
    /** Shows a fault on the line. */
    say,
    /** Shows a fault on the line and in a toast. */
    sayAloud(line: string, ...fields: Field[]) {
      VelToast.toast(line);
      say(line, ...fields);
    },
    /** Shows a fault in a toast; the line stays as it is. */
    toast(message: string, ...fields: Field[]) {
      VelToast.toast(message);
      setFaults(({ line }) => ({ line, fields }));
    },
    typing:
      <T>(change: (value: T) => void) =>
      (value: T) => {
        clear();
        change(value);
      },
  };
}

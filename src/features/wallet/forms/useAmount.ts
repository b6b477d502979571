import { useState } from 'react';

/** An amount that the user types, or the whole balance. */
export function useAmount(balance: number) {
  const [text, setText] = useState('');
  const amount = Number(text);
  return {
    text,
    amount,
    /** More than there is. */
    isOver: amount > balance,
    type: (typed: string) => setText(typed.replace(/\D/g, '')),
    takeAll: () => setText(String(balance)),
  };
}

export type Amount = ReturnType<typeof useAmount>;

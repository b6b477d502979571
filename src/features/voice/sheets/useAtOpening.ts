import { useState } from 'react';

/** What a value was when the sheet opened: its buttons don't turn into others under the finger, nor while it goes. */
export function useAtOpening<T>(isOpen: boolean, value: T) {
  const [state, setState] = useState({ isOpen, value });
  if (state.isOpen !== isOpen) setState({ isOpen, value: isOpen ? value : state.value });
  return state.value;
}

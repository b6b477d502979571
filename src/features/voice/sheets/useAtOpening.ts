import { useState } from 'react';

/** The value that the sheet was opened with, so that its buttons don't change while it shows or closes. */
export function useAtOpening<T>(isOpen: boolean, value: T) {
  const [state, setState] = useState({ isOpen, value });
  if (state.isOpen !== isOpen) setState({ isOpen, value: isOpen ? value : state.value });
  return state.value;
}

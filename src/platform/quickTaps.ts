/** On a phone the next screen slides in, and is not yet under the finger that taps twice. */
export function useQuickTaps(_findScreen: () => string | undefined) {}

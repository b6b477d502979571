export const replaceBlank = (text?: string | null) => text?.replace(/\s/g, '') ?? '';

/** A phone number as people read it: 138 0013 8000. */
export function formatPhone(text?: string | null) {
  const digits = replaceBlank(text);
  return [digits.slice(0, 3), digits.slice(3, 7), digits.slice(7, 11)].filter(Boolean).join(' ');
}

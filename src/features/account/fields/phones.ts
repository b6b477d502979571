/** What a form takes for a phone number, and for the code that is sent to it; and how a number is shown. */
import { countryList } from '@/lib/constants';

/** A phone number without its calling code, and the calling code without its plus sign. */
export type Phone = { countryCode: string; mobile: string };

const phoneLengthOf = (countryCode: string) => countryList.find(({ code }) => code === countryCode)?.phoneLength ?? 11;

export const isWholePhone = ({ countryCode, mobile }: Phone) => mobile.length === phoneLengthOf(countryCode);

export const isSamePhone = (a: Phone, b: Phone) => a.countryCode === b.countryCode && a.mobile === b.mobile;

/**
 * The number after its field was edited. Spaces, a leading 0 and the calling code are removed, but never the last
 * digits: the SMS would go to a stranger. A number of another country's length isn't cut off; the user must correct it.
 */
export function mobileOf(text: string, { countryCode, mobile }: Phone) {
  const length = phoneLengthOf(countryCode);
  const digits = text.replace(/\D/g, '');
  const before = new RegExp(`^0*(${countryCode})?0*`).exec(digits)![0].length;
  const isWholeBehind = before > 0 && digits.length - before >= length;
  if (isWholeBehind || text.trim().startsWith(`+${countryCode}`)) return digits.slice(before, before + length);
  // While a number is typed with its calling code, it may be longer than usual.
  return digits.slice(0, Math.max(before + length, mobile.length));
}

export const SMS_CODE_LENGTH = 6;

export const digitsOf = (text: string, most: number) => text.replace(/\D/g, '').slice(0, most);

export const replaceBlank = (text?: string | null) => text?.replace(/\s/g, '') ?? '';

/** A phone number as people read it: 138 0013 8000. */
export function formatPhone(text?: string | null) {
  const digits = replaceBlank(text);
  return [digits.slice(0, 3), digits.slice(3, 7), digits.slice(7, 11)].filter(Boolean).join(' ');
}

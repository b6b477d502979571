/** What the account forms take for a phone number, a code, a password and a nickname. */
import { countryList } from '@/lib/constants';

/** A phone number without its calling code, and the calling code without its plus sign. */
export type Phone = { countryCode: string; mobile: string };

export const phoneLengthOf = (countryCode: string) =>
  countryList.find(({ code }) => code === countryCode)?.phoneLength ?? 11;

export const isWholePhone = ({ countryCode, mobile }: Phone) => mobile.length === phoneLengthOf(countryCode);

export const isSamePhone = (a: Phone, b: Phone) => a.countryCode === b.countryCode && a.mobile === b.mobile;

/**
 * The number after its field was edited. A pasted one may carry spaces and its calling code. One that was whole for
 * another country is not cut off: only its owner knows what is wrong with it.
 */
export function mobileOf(text: string, { countryCode, mobile }: Phone) {
  const callingCode = `+${countryCode}`;
  const local = text.trim().startsWith(callingCode) ? text.trim().slice(callingCode.length) : text;
  return digitsOf(local, Math.max(phoneLengthOf(countryCode), mobile.length));
}

export const SMS_CODE_LENGTH = 6;

export const digitsOf = (text: string, most: number) => text.replace(/\D/g, '').slice(0, most);

const INVITE_CODE_LENGTH = 10;

/** An invitation code after an edit. One that is too long is no code: cut off, it would be somebody else's. */
export function inviteCodeOf(text: string, before: string) {
  const digits = text.replace(/\D/g, '');
  return digits.length <= INVITE_CODE_LENGTH ? digits : before;
}

/** What a new password may hold; the old one is taken as it is. */
export const passwordCharactersOf = (text: string) => text.replace(/[^A-Za-z\d]/g, '').slice(0, 16);

export const isPassword = (text: string) => /^[A-Za-z\d]{6,16}$/.test(text);
export const PASSWORD_RULE = '密码长度为 6到16位，仅允许英文或数字，不可包含符号';

export const isNickname = (text: string) => /^[^@<>/]{2,24}$/.test(text);
export const NICKNAME_RULE = '请设置2-24个字符，不包括@<>/等无效字符';

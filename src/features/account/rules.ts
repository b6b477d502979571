/** What the account forms take for a password, a nickname and an invitation code. */

/** What a new password may hold; the old one is taken as it is. */
export const passwordCharactersOf = (text: string) => text.replace(/[^A-Za-z\d]/g, '').slice(0, 16);

export const isPassword = (text: string) => /^[A-Za-z\d]{6,16}$/.test(text);
export const PASSWORD_RULE = '密码长度为 6到16位，仅允许英文或数字，不可包含符号';

export const isNickname = (text: string) => /^[^@<>/]{2,24}$/.test(text);
export const NICKNAME_RULE = '请设置2-24个字符，不包括@<>/等无效字符';

const INVITE_CODE_LENGTH = 10;

/** An invitation code after an edit. One that is too long is no code: cut off, it would be somebody else's. */
export function inviteCodeOf(text: string, before: string) {
  const digits = text.replace(/\D/g, '');
  return digits.length <= INVITE_CODE_LENGTH ? digits : before;
}

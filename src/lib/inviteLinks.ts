/**
 * The addresses by which others join with a member's invitation: the site itself, and its page for new members. There
 * is none without a code, nor while the site has no domain.
 */
const SCHEME = /^https?:\/\//;

export function inviteLink(domain: string, inviteCode: string) {
  if (!domain || !inviteCode) return '';
  return `${SCHEME.test(domain) ? '' : 'http://'}${domain}?inviter=${inviteCode}`;
}

export function inviteLoginLink(domain: string, inviteCode: string) {
  if (!domain || !inviteCode) return '';
  return `https://${domain.replace(SCHEME, '')}/login?inviter=${inviteCode}`;
}

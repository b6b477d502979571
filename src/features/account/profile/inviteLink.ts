/** The address by which others join with somebody's invitation; the empty text while the site has no domain. */
export function inviteLink(domain: string, inviteCode: string) {
  if (!domain) return '';
  const address = /^https?:\/\//.test(domain) ? domain : `http://${domain}`;
  return `${address}?inviter=${inviteCode}`;
}

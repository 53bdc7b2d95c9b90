/** Whether a link is the way back from a wallet app: "kelvo://payment/idram…" or "…/telcell…". */
export function isPaymentDeepLink(link?: string | { url?: string | null } | null) {
  const address = (typeof link === 'string' ? link : link?.url) ?? '';
  const [path] = address.replace(/^.*?:\/\//s, '').split('?');
  return /^payment\/(idram|telcell)/.test(path);
}

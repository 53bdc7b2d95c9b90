/**
 * The server keeps a new picture under the address of the old one, which phones and browsers hold on to: another key gets
 * it anew. Local addresses stay as they are.
 */
export const bustCache = (address: string, key: number) =>
  /^https?:\/\//.test(address) ? `${address}${address.includes('?') ? '&' : '?'}_t=${key}` : address;

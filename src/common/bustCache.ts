/**
 * The server stores a new picture under the old address, which phones and browsers have cached. Another `key` loads it
 * anew. Local addresses stay as they are.
 */
export const bustCache = (address: string, key: number) =>
  /^https?:\/\//.test(address) ? `${address}${address.includes('?') ? '&' : '?'}_t=${key}` : address;

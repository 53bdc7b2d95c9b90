/** Reads the person's data from a provider's token. Only the server checks its signature. */
export function readIdentityToken(token: string): { email?: string; email_verified?: boolean | string } {
  const [, payload = ''] = token.split('.');
  const bytes = atob(payload.replace(/-/g, '+').replace(/_/g, '/'));
  const escaped = Array.from(bytes, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
  return JSON.parse(decodeURIComponent(escaped.join('')));
}

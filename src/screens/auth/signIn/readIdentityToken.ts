/** What a provider's token says of the person. The server checks its signature; the app only reads it. */
export function readIdentityToken(token: string): { email?: string; email_verified?: boolean | string } {
  const [, payload = ''] = token.split('.');
  const bytes = atob(payload.replace(/-/g, '+').replace(/_/g, '/'));
  const escaped = Array.from(bytes, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
  return JSON.parse(decodeURIComponent(escaped.join('')));
}

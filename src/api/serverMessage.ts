/** The text of a server message in any form that it comes in: text, {message} or a list of either. */
export function serverMessage(value: unknown): string {
  if (typeof value === 'string') return value.trim();
  if (Array.isArray(value)) return value.map(serverMessage).find(Boolean) ?? '';
  if (typeof value === 'object' && value !== null && 'message' in value) return serverMessage(value.message);
  return '';
}

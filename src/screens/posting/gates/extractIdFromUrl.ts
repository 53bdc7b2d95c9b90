/** The number at the start of the URL's last path segment, if it is above 0. */
export function extractIdFromUrl(url?: string) {
  const id = parseInt(url?.trim().split('/').filter(Boolean).at(-1) ?? '', 10);
  return id > 0 ? id : undefined;
}

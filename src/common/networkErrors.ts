/** No reply, or one that isn't JSON. A timeout doesn't count. */
export const isNetworkError = (error?: { message?: string } | null) =>
  /FETCH_ERROR|PARSING_ERROR/.test(error?.message ?? '');

/** Whether the server answered with an error status, whatever else the reply held. */
export const hasErrorStatus = (error?: { message?: string } | null) =>
  /"(status|originalStatus)":[45]/.test(error?.message ?? '');

/** An endpoint's name in error reports: (User/Me). */
export const formatEndpointName = (service: string, method: string) =>
  `(${service}/${method.charAt(0).toUpperCase()}${method.slice(1)})`;

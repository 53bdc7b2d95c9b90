/** No reply, or one that isn't JSON. A timeout doesn't count. */
export const isNetworkError = (error?: { message?: string } | null) =>
  /FETCH_ERROR|PARSING_ERROR/.test(error?.message ?? '');

/** Whether the server refused the request. 502 to 504 mean that it is restarting or overloaded. */
export const hasRefusalStatus = (error?: { message?: string } | null) =>
  /"(status|originalStatus)":(?!50[234])[45]/.test(error?.message ?? '');

/** An endpoint's name in error reports: (User/Me). */
export const formatEndpointName = (service: string, method: string) =>
  `(${service}/${method.charAt(0).toUpperCase()}${method.slice(1)})`;

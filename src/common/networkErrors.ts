/** No reply, or one that can't be read. A time-out is neither. */
export const isNetworkError = (error?: { message?: string } | null) =>
  /FETCH_ERROR|PARSING_ERROR/.test(error?.message ?? '');

/** Names an endpoint where failures are told: (User/Me). */
export const formatEndpointName = (service: string, method: string) =>
  `(${service}/${method.charAt(0).toUpperCase()}${method.slice(1)})`;

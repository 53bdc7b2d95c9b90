/** For a reply that is used once: the server is asked whatever the cache holds, and nothing keeps it up to date. */
export const fresh = { forceRefetch: true, subscribe: false };

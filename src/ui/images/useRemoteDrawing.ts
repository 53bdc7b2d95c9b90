import { useEffect, useState } from 'react';
import { pictureRequest } from './pictureRequest';

/** Many rows show the same few small drawings, so each is fetched once, and then drawn at once. */
const fetched = new Map<string, string>();

/** The markup of the drawing at `uri`: undefined while it loads, null without an address or after an error. */
export function useRemoteDrawing(uri?: string | null) {
  const [reply, setReply] = useState<{ uri: string; markup: string | null }>();

  useEffect(() => {
    if (!uri || fetched.has(uri)) return;
    const request = new AbortController();
    fetchDrawing(uri, request.signal).then(
      (markup) => {
        fetched.set(uri, markup);
        setReply({ uri, markup });
      },
      () => request.signal.aborted || setReply({ uri, markup: null }),
    );
    return () => request.abort();
  }, [uri]);

  if (!uri) return null;
  return fetched.get(uri) ?? (reply?.uri === uri ? reply.markup : undefined);
}

async function fetchDrawing(address: string, signal: AbortSignal) {
  const { uri, headers } = pictureRequest(address);
  const reply = await fetch(uri, { signal, headers: { Accept: 'image/svg+xml,text/plain,*/*', ...headers } });
  if (!reply.ok) throw new Error(`Status ${reply.status}`);
  return reply.text();
}

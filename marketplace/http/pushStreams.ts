import type { Express, Response } from 'express';
import type { Call } from '../common/call';
import type { State } from '../common/state';

/**
 * Sends push messages to browsers, as event streams. A browser may have several windows. Messages that come while none
 * is visible are lost; the app reloads its lists and counts when it comes back.
 */
export function addPushStreams(app: Express, getState: () => State): Call['push'] {
  const streams = new Set<{ token: string; response: Response }>();

  app.get('/api/push/:token', ({ params: { token } }, response) => {
    const stream = { token, response };
    streams.add(stream);
    response.on('close', () => streams.delete(stream));
    response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' }).flushHeaders();
  });

  return (accountId, data) => {
    const { pushTokens, sessions } = getState();
    for (const { token, response } of streams) {
      const session = pushTokens.get(token);
      if (session !== undefined && sessions.get(session) === accountId)
        response.write(`data: ${JSON.stringify({ data })}\n\n`);
    }
  };
}

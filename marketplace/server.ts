/*
 * Runs the marketplace as an Express server: the signed API, pictures and pages, control routes
 * for tests and, if asked, a browser build. An API request passes the signature check, is
 * recorded, takes its plan from `steering`, and then reaches a method of `services` with a `Call`
 * around the current state. A plan can delay, replace, change or lose the reply. Routes are
 * matched in the order in which they are registered, so that order matters. Tests can steer the
 * server through the returned object or, from another process, through `/_control`.
 */
import express, { type Request, type Response } from 'express';
import { existsSync } from 'node:fs';
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import type { Call, Texts } from './common/call';
import { sendText, siteFiles } from './http/compressed';
import { addPaymentApp } from './http/paymentApp';
import { drawIcon, drawPhoto, drawTile } from './http/pictures';
import { addPushStreams } from './http/pushStreams';
import { readBody } from './http/readBody';
import { findForgery, readQuery } from './http/signature';
import { type Plan, Steering } from './http/steering';
import { takesVerb } from './http/verbs';
import { videoPage } from './http/videoPage';
import { passTime } from './passTime';
import { createState } from './seed/createState';
import { services } from './services';

type Options = {
  /** 0 takes any free port. */
  port?: number;
  /**
   * The default accepts connections from the same machine only. It also becomes part of the
   * returned `url`.
   */
  host?: string;
  /** A browser build to serve beside the API. */
  siteDir?: string;
};

/** Starts a marketplace with its own state, independent of others in the same process. */
export async function startMarketplace({ port = 0, host = '127.0.0.1', siteDir }: Options = {}) {
  const steering = new Steering();
  // A reset puts a new object here. Helpers that outlive a request therefore get `() => state`;
  // one that kept the object would go on with the old data.
  let state = createState();
  const app = express();

  async function answer(request: Request, response: Response) {
    const { service, method, signature } = request.params as Record<string, string>;
    // The text after the first question mark, still encoded: `/api/A/b/c?x=1?2` gives `x=1?2`.
    // Without a query there is no second element, hence the empty string.
    const url = request.originalUrl.split(/\?(.*)/s, 2)[1] ?? '';
    // Checked first, so a forged request is neither recorded nor takes a plan.
    const forged = findForgery(request.headers.authorization, signature, url);
    if (forged) return response.status(403).json({ error_msg: `Wrong ${forged}` });

    const name = `${service}/${method}`;
    const query = readQuery(url);
    const received = request.method === 'POST' ? await readBody(request) : { body: {}, parts: [] };
    // Recorded before the plan and the method are looked at, so dropped requests and those for
    // unknown methods are in the list as well.
    steering.requests.push({ method: name, verb: request.method, url, query, ...received });
    const plan = steering.take(name);
    /** Starts the reply before closing: browsers would repeat a request whose connection just ends. */
    const close = () => {
      // One byte is announced but not sent, so the client sees a reply that breaks off.
      response.writeHead(200, { 'Content-Length': 1 }).flushHeaders();
      request.socket.end();
    };
    const holdBack = async () => {
      // `until` is awaited after the delay, so the longer of the two decides. It is for plans made
      // in this process, since a promise can't come in through `/_control/plan`.
      if (plan?.delay) await wait(plan.delay);
      await plan?.until;
    };
    const send = async (status: number, body: string) => {
      await holdBack();
      // With `lose` the method has already run and its changes stay; only the reply goes missing.
      // With `drop`, below, the method doesn't run at all.
      return plan?.lose ? close() : sendText(response.status(status).type('json'), body);
    };
    if (plan?.drop) {
      await holdBack();
      return close();
    }
    // A planned text is sent as it is, without running a method, but it can still be delayed or
    // lost.
    if (plan?.text !== undefined) return send(plan.status ?? 200, plan.text);

    // Has to come before the session is looked up and the method runs, so that both see what it
    // changes.
    passTime(state);
    const token = query.userToken ? String(query.userToken) : undefined;
    const call: Call = {
      query,
      ...received,
      // `lc` is the position of the language in the triple. If it is missing or out of range, the
      // third text is taken, which is Armenian.
      say: (texts: Texts | string) => (typeof texts === 'string' ? texts : (texts[Number(query.lc)] ?? texts[2])),
      origin: `${request.protocol}://${request.get('host')}`,
      state,
      token,
      userId: token ? state.sessions.get(token) : undefined,
      push,
    };
    const act = services[service]?.[method];
    if (!act) return response.status(404).json({ error_msg: `No method ${name}` });
    if (!takesVerb(name, request.method))
      return response.status(405).json({ error_msg: `No ${request.method} ${name}` });
    // Requests of an ended session get `logout: 1`, whatever they ask for.
    const hasEnded = token !== undefined && call.userId === undefined && plan?.answer === undefined;
    // A planned answer replaces the method, which then changes nothing. `userId` was read before
    // the method runs, so a call that ends its own session still gets its normal reply.
    const reply = plan?.answer !== undefined ? plan.answer : await act(call);
    // Replaces whole fields at the top level; nested objects aren't combined.
    const merged = plan?.merge ? { ...(reply as object), ...plan.merge } : reply;
    // Turned into text before the delay, so that later changes aren't in it.
    await send(plan?.status ?? 200, JSON.stringify(hasEnded ? { ...Object(merged), logout: 1 } : merged) ?? '');
  }

  // Must stay before the routes: browsers ask with OPTIONS before sending the `Authorization`
  // header to another origin, and `app.all` below would treat that as an API call.
  app.use((request, response, next) => {
    response.set({ 'Access-Control-Allow-Origin': '*', 'Access-Control-Allow-Headers': 'Authorization, Content-Type' });
    if (request.method === 'OPTIONS') return response.sendStatus(204);
    next();
  });
  // `answer` uses this constant although it stands above it. That works because requests arrive
  // only after the server listens, further down.
  const push = addPushStreams(app, () => state);
  app.all('/api/:service/:method/:signature', answer);

  app.post('/_control/plan', async (request, response) => {
    steering.plan((await readBody(request)).body as Plan);
    response.sendStatus(204);
  });
  // Uploaded bytes are replaced by their size, as JSON would spell them out number by number.
  app.get('/_control/requests', (_request, response) =>
    response.json(
      steering.requests.map((request) => ({
        ...request,
        parts: request.parts.map(({ bytes, ...part }) => (bytes ? { ...part, size: bytes.length } : part)),
      })),
    ),
  );
  app.get('/_control/state', (_request, response) => response.json({ codes: state.codes }));
  app.post('/_control/reset', (_request, response) => {
    steering.reset();
    state = createState();
    response.sendStatus(204);
  });

  addPaymentApp(app, () => state);

  const cached = { 'Cache-Control': 'public, max-age=86400' };
  const svg = (response: Response, drawing: string) => sendText(response.set(cached).type('svg'), drawing);
  // Must precede the next route, which would take `upload` for a kind of drawing. The bytes go out
  // as JPEG in spite of the ending, and without the day of caching, since a reset replaces the
  // uploads.
  app.get('/photos/upload/:name.svg', ({ params }, response) => {
    const bytes = state.uploads.get(params.name);
    return bytes ? response.type('jpeg').send(bytes) : response.sendStatus(404);
  });
  app.get('/photos/:kind/:seed.svg', ({ params }, response) => svg(response, drawPhoto(params.kind, params.seed)));
  app.get('/img/nopic.png', (_request, response) => response.redirect('/photos/nothing/0.svg'));
  app.get('/vi/:id/1.jpg', ({ params }, response) =>
    response.redirect(`/photos/car/${encodeURIComponent(params.id)}.svg`),
  );
  app.get('/embed/:id', ({ params }, response) => response.send(videoPage(params.id)));
  // `?dark` has no value and arrives as an empty string, so it is compared with `undefined`.
  app.get('/icons/:name.svg', ({ params, query }, response) =>
    svg(response, drawIcon(params.name, query.dark !== undefined)),
  );
  app.get('/tiles/:z/:x/:y.png', ({ params }, response) => response.set(cached).type('png').send(drawTile(params)));

  // Comes last because its final route takes every path left over, so that addresses inside the
  // app load the page too.
  if (siteDir) {
    const page = resolve(siteDir, 'index.html');
    if (!existsSync(page)) throw new Error(`No browser build in ${siteDir}`);
    app.use(siteFiles(siteDir));
    // Without `allow`, Express refuses a file if a folder on its path begins with a dot.
    app.get('/{*path}', (_request, response) => response.sendFile(page, { dotfiles: 'allow' }));
  }

  const server = await new Promise<Server>((resolve, reject) => {
    // Failures such as a port in use reject the start. `resolve` here is the promise's own and
    // hides the one for paths.
    const starting: Server = app.listen(port, host, (error?: Error) => (error ? reject(error) : resolve(starting)));
  });

  // The port is read from the server, since for 0 the system has chosen one.
  return {
    url: `http://${host}:${(server.address() as AddressInfo).port}/`,
    plan: (plan: Plan) => steering.plan(plan),
    /** All requests in order, or those of one method. */
    requests: (method?: string) =>
      method === undefined ? steering.requests : steering.requests.filter((request) => request.method === method),
    state: () => state,
    reset: () => {
      steering.reset();
      state = createState();
    },
    close: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        // `close` alone waits for open connections, and a push stream could keep it waiting
        // without end.
        server.closeAllConnections();
      }),
  };
}

export type Marketplace = Awaited<ReturnType<typeof startMarketplace>>;

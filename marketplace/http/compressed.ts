/*
 * Gzips replies for clients that accept it. sendText compresses each text as it is sent, while
 * siteFiles prepares scripts, styles and fonts in advance and leaves everything else to
 * express.static.
 */
import express, { type Response } from 'express';
import { readdirSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const compress = promisify(gzip);

function takesGzip(response: Response) {
  // Set even when the answer is no, so that caches keep the plain and gzipped forms apart.
  response.vary('Accept-Encoding');
  return !!response.req.acceptsEncodings('gzip');
}

/** Sends a text, compressed where that is worth it. */
export async function sendText(response: Response, text: string) {
  if (text.length < 1000 || !takesGzip(response)) return response.send(text);
  return response.set('Content-Encoding', 'gzip').send(await compress(text));
}

/** Serves a browser build. File names change with their content, so each file is compressed only once. */
export function siteFiles(dir: string) {
  const maxAge = 3600;
  // Holds promises, so a request that comes before a file is ready waits for it. Files added to
  // the directory later are not in the map and go out uncompressed.
  const compressed = new Map(
    readdirSync(dir, { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.(js|css|ttf)$/.test(file))
      .map((file) => [`/${file}`, readFile(join(dir, file)).then(compress)]),
  );
  const router = express.Router();
  router.get('/{*path}', async ({ path }, response, next) => {
    const bytes = compressed.get(path);
    if (!bytes || !takesGzip(response)) return next();
    response.set({ 'Content-Encoding': 'gzip', 'Cache-Control': `public, max-age=${maxAge}` });
    response.type(extname(path)).send(await bytes);
  });
  return router.use(express.static(dir, { maxAge: maxAge * 1000, index: false }));
}

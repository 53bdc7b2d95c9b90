/*
 * Reads a request's stream to its end and gives back its fields, and for a form also its parts.
 * Only a multipart type is read as a form; anything else has to be JSON.
 */
import { Busboy } from '@fastify/busboy';
import type { IncomingMessage } from 'node:http';
import type { Part } from '../common/call';

/** The body of a POST: a JSON record, or the parts of a form in order. Parts with a type are files. */
export async function readBody(request: IncomingMessage): Promise<{ body: Record<string, unknown>; parts: Part[] }> {
  if (!request.headers['content-type']?.startsWith('multipart/')) {
    const chunks: Buffer[] = [];
    for await (const chunk of request) chunks.push(chunk);
    // An empty body counts as an empty record; invalid JSON rejects the promise.
    return { body: chunks.length ? JSON.parse(Buffer.concat(chunks).toString()) : {}, parts: [] };
  }

  const parts: Part[] = [];
  const form = new Busboy({
    headers: request.headers as { 'content-type': string },
    isPartAFile: (_name, type, fileName) => fileName !== undefined || (type !== undefined && type !== 'text/plain'),
  });
  form.on('field', (name, value) => parts.push({ name, value }));
  form.on('file', (name, stream, fileName, _encoding, type) => {
    const part: Part = { name, type, ...(fileName && { fileName }) };
    // Added before its bytes have arrived, so that files and fields keep the order of the form.
    parts.push(part);
    const chunks: Buffer[] = [];
    stream.on('data', (chunk: Buffer) => chunks.push(chunk));
    stream.on('end', () => (part.bytes = Buffer.concat(chunks)));
  });
  // The listeners are attached before the data starts to flow; on returns the form, so the right
  // side of && runs.
  await new Promise((resolve, reject) => form.on('finish', resolve).on('error', reject) && request.pipe(form));
  // Of several parts with one name, the last wins here; a file's value is undefined.
  return { body: Object.fromEntries(parts.map(({ name, value }) => [name, value])), parts };
}

import { randomInt, randomUUID } from 'node:crypto';
import { type Call, text } from '../common/call';

/** Phone numbers are the same however they are written. */
const key = (to: string) => (to.includes('@') ? to : to.replace(/[^\d+]/g, ''));

/** "Sends" a one-time code by printing it. Returns a handle for checking it later. */
export function sendCode({ state }: Call, to: string) {
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  const hash = randomUUID();
  state.codes[key(to)] = code;
  state.sentCodes.set(hash, { to, code });
  console.log(`The code for ${to} is ${code}`);
  return hash;
}

/** Whether the code is the latest one for this address; each works once. */
export function takeCode({ state }: Call, to: string, code: string) {
  const isRight = state.codes[key(to)] === code;
  if (isRight) delete state.codes[key(to)];
  return isRight;
}

/** The entry in `sentCodes` for the request's `hash`, if its `code` is right. */
export function checkCode(call: Call) {
  const sent = call.state.sentCodes.get(text(call, 'hash'));
  return sent?.code === text(call, 'code') ? sent : undefined;
}

import { randomInt, randomUUID } from 'node:crypto';
import { type Call, text } from '../common/call';

/** Phone numbers are the same however they are written. */
const key = (to: string) => (to.includes('@') ? to : to.replace(/[^\d+]/g, ''));

/** "Sends" a one-time code and gives the handle that its check may name. Nothing leaves the machine: it is printed. */
export function sendCode({ state }: Call, to: string) {
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  const hash = randomUUID();
  state.codes[key(to)] = code;
  state.sentCodes.set(hash, { to, code });
  console.log(`The code for ${to} is ${code}`);
  return hash;
}

/** Whether the code is the last one sent there; it works once. */
export function takeCode({ state }: Call, to: string, code: string) {
  const isRight = state.codes[key(to)] === code;
  if (isRight) delete state.codes[key(to)];
  return isRight;
}

/** What was sent with the `hash` of the query, if its `code` is right. */
export function checkCode(call: Call) {
  const sent = call.state.sentCodes.get(text(call, 'hash'));
  return sent?.code === text(call, 'code') ? sent : undefined;
}

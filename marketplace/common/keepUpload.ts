import type { Call } from './call';

/** Gives the picture's name. */
export function keepUpload({ state }: Call, bytes: Buffer) {
  const name = `upload${state.uploads.size + 1}`;
  state.uploads.set(name, bytes);
  return name;
}

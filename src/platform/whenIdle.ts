/** Resolves when nothing else runs; without `requestIdleCallback`, in the next task. */
export const whenIdle = () =>
  new Promise<void>((resume) => (globalThis.requestIdleCallback ?? setTimeout)(() => resume()));

/** Where no idle moments are told of, it goes on right after what is being done. */
export const whenIdle = () =>
  new Promise<void>((resume) => (globalThis.requestIdleCallback ?? setTimeout)(() => resume()));

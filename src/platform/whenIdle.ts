/** Safari has no idle moments of its own. */
export const whenIdle = () =>
  new Promise<void>((resume) => (globalThis.requestIdleCallback ?? setTimeout)(() => resume()));

/** Delays a reply of the marketplace: its plan waits `until: gate.opened`, which resolves when a test calls `open`. */
export function createGate() {
  let open = () => {};
  const opened = new Promise<void>((resolve) => {
    open = resolve;
  });
  return { open, opened };
}

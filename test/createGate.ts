/** Holds back a reply of the marketplace: plan the reply with `until: gate.opened`, and call `open` to let it go. */
export function createGate() {
  let open = () => {};
  const opened = new Promise<void>((resolve) => {
    open = resolve;
  });
  return { open, opened };
}

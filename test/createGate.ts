/** `opened` resolves when the test calls `open`: for a reply that the marketplace holds back `until` then. */
export function createGate() {
  let open = () => {};
  const opened = new Promise<void>((resolve) => {
    open = resolve;
  });
  return { open, opened };
}

/**
 * Begins now; each call tells the milliseconds since. People set their clock back, and what counts without it rests while a
 * phone sleeps: of the time since the last call, the longer one is right.
 */
export function measureTime() {
  let passed = 0;
  let clock = Date.now();
  let count = performance.now();
  return () => {
    passed += Math.max(Date.now() - clock, performance.now() - count);
    clock = Date.now();
    count = performance.now();
    return passed;
  };
}

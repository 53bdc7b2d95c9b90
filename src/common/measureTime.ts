/**
 * Starts now; each call returns the milliseconds since. Of two clocks the larger step counts: `Date.now()` goes back
 * when people set the time back, `performance.now()` may stop while the phone sleeps.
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

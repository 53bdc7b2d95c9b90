/**
 * Starts a stopwatch; the returned function gives the milliseconds since. It reads two clocks and adds the larger
 * difference: `Date.now()` goes back when people set the time back, and `performance.now()` may stop while the phone
 * sleeps.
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

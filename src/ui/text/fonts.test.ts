/*
 * Counts font requests on a fake clock while each load fails, to check that the pauses grow and
 * that a regained connection shortens them again.
 */
import { loadFonts } from './fonts';

test('blocked fonts are requested less and less often, and again once the connection is back', async () => {
  jest.useFakeTimers();
  let requests = 0;
  class BlockedFace {
    loaded = Promise.reject(new Error('blocked'));
    /**
     * Each retry makes a new face, so counting constructions counts requests. `loadFonts` itself
     * makes 4 + 3 + 2 + 1 = 10, before the first count begins.
     */
    constructor() {
      requests += 1;
    }
    load = () => this.loaded;
  }
  Object.assign(globalThis, { FontFace: BlockedFace });
  Object.assign(document, { fonts: { add() {}, forEach() {}, load: async () => [] } });
  const countWithin = async (seconds: number) => {
    const before = requests;
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return requests - before;
  };

  loadFonts();
  expect(await countWithin(60)).toBeGreaterThan(await countWithin(60));
  // Lets the doubling pauses grow well beyond the minute measured next.
  await countWithin(3600);
  expect(await countWithin(60)).toBe(0);
  dispatchEvent(new Event('online'));
  expect(await countWithin(0)).toBeGreaterThan(0);
  expect(await countWithin(60)).toBeGreaterThan(0);
});

import { loadFonts } from './fonts';

test('blocked fonts are asked for ever more seldom, and again once the line is back', async () => {
  jest.useFakeTimers();
  let asked = 0;
  class BlockedFace {
    loaded = Promise.reject(new Error('blocked'));
    constructor() {
      asked += 1;
    }
    load = () => this.loaded;
  }
  Object.assign(globalThis, { FontFace: BlockedFace });
  Object.assign(document, { fonts: { add() {}, forEach() {}, load: async () => [] } });
  const askedWithin = async (seconds: number) => {
    const before = asked;
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return asked - before;
  };

  loadFonts();
  expect(await askedWithin(60)).toBeGreaterThan(await askedWithin(60));
  await askedWithin(3600);
  expect(await askedWithin(60)).toBe(0);
  dispatchEvent(new Event('online'));
  expect(await askedWithin(0)).toBeGreaterThan(0);
  expect(await askedWithin(60)).toBeGreaterThan(0);
});

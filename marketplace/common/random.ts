/** Numbers that look random and are the same at every start. */
export function seeded(seed: string | number) {
  // The seed is hashed as text, so 5 and "5" give the same sequence.
  let state = [...String(seed)].reduce((sum, letter) => (Math.imul(sum, 31) + letter.charCodeAt(0)) | 0, 2166136261);
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // `>>> 0` makes the number unsigned, so the result is at least 0 and below 1.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
  return {
    next,
    // Both ends are included. Each call uses up one number, so an added call shifts all later
    // results.
    between: (from: number, to: number) => from + Math.floor(next() * (to - from + 1)),
    pick: <Item>(items: readonly Item[]) => items[Math.floor(next() * items.length)],
    chance: (share: number) => next() < share,
  };
}

export type Random = ReturnType<typeof seeded>;

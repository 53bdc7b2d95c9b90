/** `offset`: how much of the strip is hidden. `up` and `down`: where scrolling in that direction began. */
type StripTrack = { y: number; up: number; down: number; offset: number };

export const shownStrip: StripTrack = { y: 0, up: 0, down: 0, offset: 0 };

/** Downwards, the strip starts to hide after scrolling by its own height; upwards, it starts to come back at once. */
export function moveStrip({ y: lastY, up, down, offset }: StripTrack, y: number, height: number): StripTrack {
  'worklet';
  const distance = (way: number) => Math.min(Math.max(way, 0), height);
  if (y <= height) return { y, up, down, offset: distance(Math.min(y, offset)) };

  if (y < lastY) {
    const start = up || y;
    return { y, up: start, down: 0, offset: Math.min(offset, height - distance(start - y)) };
  }
  const start = down || y;
  return { y, up: 0, down: start, offset: Math.max(offset, distance(y - start - height)) };
}

export const MAX_ZOOM = 2;

export type Size = { width: number; height: number };

/** How far a zoomed photo can be dragged to each side before its edge comes into the frame. */
export function getReach(photo: Size, frame: Size, zoom: number) {
  'worklet';
  const fit = Math.min(frame.width / photo.width, frame.height / photo.height);
  return {
    x: Math.max(0, (photo.width * fit * zoom - frame.width) / 2),
    y: Math.max(0, (photo.height * fit * zoom - frame.height) / 2),
  };
}

export function clamp(value: number, limit: number) {
  'worklet';
  return Math.min(Math.max(value, -limit), limit);
}

/** The page on which a swipe ends: the one nearest to where it would stop by itself, at most one further. */
export function getNextPage(page: number, count: number, dragged: number, velocity: number, width: number) {
  'worklet';
  const landing = dragged + velocity * 0.2;
  const next = Math.abs(landing) > width / 2 ? page - Math.sign(landing) : page;
  return Math.min(Math.max(next, 0), count - 1);
}

/*
 * Feeds made-up scroll offsets through `trackScroll`, each result being the track for the next
 * event, and checks whether the last one shows the tab bar.
 */
import { trackScroll } from './trackScroll';

/**
 * With the default sizes, the end counts from 5000 - 800 - 20 = 4180.
 */
const event = (y: number, contentHeight = 5000) => ({
  nativeEvent: { contentOffset: { y }, layoutMeasurement: { height: 800 }, contentSize: { height: contentHeight } },
});

/** Whether the last of these offsets brings the tab bar back. */
const follow = (offsets: number[], contentHeight?: number) =>
  offsets.reduce((track, y) => trackScroll(track, event(y, contentHeight)), {
    offset: 0,
    distance: 0,
    showsTabBar: false,
  }).showsTabBar;

// Each upward limit is exclusive: a distance of -10 keeps the bar hidden, -10.5 shows it. Steps in
// one direction add up, -5 and -5.5 here, while a turn starts afresh, so 30 down and 8 up count as
// -8.
test.each([
  ['the top', [10], true],
  ['a pull past the top', [-30], true],
  ['just below the top, on the way down', [10.5], false],
  ['the way down', [500, 900], false],
  ['10 points up', [500, 490], false],
  ['10.5 points up', [500, 489.5], true],
  ['10.5 points up in two steps', [500, 495, 489.5], true],
  ['30 down, then 8 up', [500, 530, 522], false],
  ['the end', [4180], true],
  ['just before the end', [4179], false],
])('tab bar at %s', (_, offsets, isShown) => {
  expect(follow(offsets)).toBe(isShown);
});

test('content that fits shows the bar; an event without sizes changes nothing', () => {
  // An offset of 15 is past the top zone, so it is the end that counts: 800 + 15 is more than 600
  // - 20.
  expect(follow([15], 600)).toBe(true);
  const track = { offset: 500, distance: 20 };
  expect(trackScroll(track, { nativeEvent: { contentOffset: { y: 0 } } })).toEqual({ ...track, showsTabBar: false });
});

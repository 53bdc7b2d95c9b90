/*
 * Tests which moves of the map `MapViewComponent` reports and when it corrects them, on each phone
 * platform. No real map runs: `openMap` renders the component, records what it reports and what it
 * asks of the map, and lets a test play the map's part by announcing where a move ended. The order
 * of the calls in a test matters, since the component's answer depends on what moved the map
 * before.
 */
import { Platform } from 'react-native';
import { act, create, type ReactTestRenderer } from 'react-test-renderer';
import type { MapRegion } from '@/common/MapRegion';
import type { MapHandle } from '@/platform/mapProps';
import { MapViewComponent, type MapViewComponentProps } from '@/screens/ad/maps/MapViewComponent';

jest.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }));
jest.mock('@react-navigation/native', () => ({ useRoute: () => ({}), useTheme: () => ({ colors: {} }) }));
// Tells React that updates are wrapped in `act`; it would log warnings otherwise.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const region = { latitude: 40, longitude: 45, latitudeDelta: 2, longitudeDelta: 1 };
const zoomed = { latitudeDelta: 1, longitudeDelta: 0.5 };

/**
 * The test renderer has no native views, so `createNodeMock` supplies the object that refs
 * receive, and its `animateToRegion` records the component's commands.
 */
function openMap(props: MapViewComponentProps = {}) {
  const reported = jest.fn();
  const animateToRegion = jest.fn();
  const map = { current: null as MapHandle | null };
  let screen: ReactTestRenderer;
  act(() => {
    screen = create(<MapViewComponent ref={map} initialRegion={region} onRegionChange={reported} {...props} />, {
      createNodeMock: () => ({ animateToRegion }),
    });
  });
  return {
    reported,
    animateToRegion,
    moveTo: (latitude: number) => map.current?.animateToRegion({ ...region, latitude }),
    // `findByProps` throws unless exactly one element matches, so the label is combined with a
    // second prop.
    press: (label: string) =>
      act(() => screen.root.findByProps({ accessibilityLabel: label, activeOpacity: 0.5 }).props.onPress()),
    // Plays the map's message that a move has ended; `part` overrides the starting region.
    arrive: (part: Partial<MapRegion>, isGesture = false) =>
      act(() =>
        screen.root.findByType('Map' as never).props.onRegionChangeComplete({ ...region, ...part }, { isGesture }),
      ),
  };
}

test('a map reports where the zoom buttons lead; on Android no moves by the screen itself', () => {
  const { press, arrive, moveTo, reported } = openMap();
  press('+');
  arrive({ latitude: 41 });
  press('−');
  arrive({ latitude: 42 });
  moveTo(40);
  arrive({ latitude: 43 });
  // 41 and 42 follow the zoom buttons, 43 follows the move through the ref.
  const latitudes = reported.mock.calls.map(([{ latitude }]) => latitude);
  expect(latitudes).toEqual(Platform.OS === 'android' ? [41, 42] : [41, 42, 43]);
});

test('the place under the pin stays while people zoom, wherever the app or a finger has moved the map before', () => {
  const { arrive, moveTo, reported, animateToRegion } = openMap({ scrollDuringRotateOrZoomEnabled: false });
  arrive({ latitude: 41 }, true);
  expect(reported).toHaveBeenLastCalledWith({ ...region, latitude: 41 }, true);

  moveTo(42);
  arrive({ latitude: 42 });
  // The one call is `moveTo` itself: arriving at the place asked for causes no correction.
  expect(animateToRegion).toHaveBeenCalledTimes(1);
  // Only Apple's maps zoom around the fingers.
  if (Platform.OS === 'ios') {
    // The pinch has shifted the centre to 42.3, so the map is sent back to 42 while the new zoom
    // is kept.
    arrive({ latitude: 42.3, ...zoomed }, true);
    expect(animateToRegion).toHaveBeenLastCalledWith({ ...region, latitude: 42, ...zoomed }, 100);
  }
  // Back at 42 with another zoom, the gesture is reported with false, as the place is unchanged.
  arrive({ latitude: 42, ...zoomed }, true);
  expect(reported).toHaveBeenLastCalledWith({ ...region, latitude: 42, ...zoomed }, false);
  // Only the first drag, to 41, counts as moving the place.
  expect(reported.mock.calls.filter(([, isMoved]) => isMoved)).toHaveLength(1);
});

import { Platform } from 'react-native';
import { act, create, type ReactTestRenderer } from 'react-test-renderer';
import type { MapHandle } from '@/platform/mapProps';
import { MapViewComponent } from '@/screens/ad/maps/MapViewComponent';

jest.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }));
jest.mock('@react-navigation/native', () => ({ useRoute: () => ({}), useTheme: () => ({ colors: {} }) }));
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('a map reports where the zoom buttons lead; on Android no moves by the screen itself', () => {
  const region = { latitude: 40, longitude: 45, latitudeDelta: 2, longitudeDelta: 1 };
  const reported = jest.fn();
  const map = { current: null as MapHandle | null };
  let screen: ReactTestRenderer;
  act(() => void (screen = create(<MapViewComponent ref={map} initialRegion={region} onRegionChange={reported} />)));
  const press = (label: string) =>
    act(() => screen.root.findByProps({ accessibilityLabel: label, activeOpacity: 0.5 }).props.onPress());
  const arrive = (latitude: number) =>
    act(() =>
      screen.root
        .findByType('Map' as never)
        .props.onRegionChangeComplete({ ...region, latitude }, { isGesture: false }),
    );

  press('+');
  arrive(41);
  press('−');
  arrive(42);
  map.current?.animateToRegion(region);
  arrive(43);
  const latitudes = reported.mock.calls.map(([{ latitude }]) => latitude);
  expect(latitudes).toEqual(Platform.OS === 'android' ? [41, 42] : [41, 42, 43]);
});

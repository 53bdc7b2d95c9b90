// Replacements for native modules. Most packages bring their own.
const net = require('node:vm').runInThisContext('({ fetch, AbortController })');
for (const [name, value] of Object.entries(net))
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });

// Never calls back: the tests don't need what waits for an idle moment.
globalThis.requestIdleCallback = () => {};
// Replies come outside `act`.
globalThis.IS_REACT_ACT_ENVIRONMENT = false;

require('react-native-gesture-handler/jestSetup');
jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
jest.mock('react-native-reanimated', () => require('react-native-reanimated/mock'));
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@react-native-community/datetimepicker', () => ({}));
jest.mock('react-native-maps', () => ({ __esModule: true, default: 'Map', Marker: 'Marker' }));
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => ({ __esModule: true, default: 'Swipeable' }));
jest.mock('@shopify/flash-list', () => {
  const { createElement } = require('react');
  const { FlatList, ScrollView } = require('react-native');
  return {
    FlashList: ({ renderScrollComponent: Scroll = ScrollView, ...props }) =>
      createElement(FlatList, { ...props, renderScrollComponent: (scroll) => createElement(Scroll, scroll) }),
  };
});
// All sheets are closed.
jest.mock('@gorhom/bottom-sheet', () => ({
  BottomSheetModal: () => null,
  BottomSheetModalProvider: ({ children }) => children,
  useBottomSheetScrollableCreator() {},
}));

// The stored session of the business account.
const mockUser = { id: 3, userToken: 't', auth: true, nufComplete: 1, language: 'en' };
jest.mock('react-native-mmkv', () => ({
  createMMKV: () => ({
    getString: (name) => (name.endsWith('/user') ? JSON.stringify(mockUser) : undefined),
    set() {},
  }),
  existsMMKV: () => false,
}));

// The app's own native modules.
const icon = { getIcon: async () => 'Default', changeIcon: async () => {} };
const badge = { getBadge: async () => 0, setBadge: async () => {} };
Object.assign(globalThis.expo.modules, { AppBadge: badge, ChangeIcon: icon, IconChanger: icon });

// Firebase is off without its files.
jest.mock('@react-native-firebase/app', () => ({ getApps: () => [] }));
for (const name of ['analytics', 'remote-config', 'messaging'])
  jest.doMock(`@react-native-firebase/${name}`, () => ({ AuthorizationStatus: {} }));

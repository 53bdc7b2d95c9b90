/*
 * Checks how routes are opened and replaced against real React Navigation navigators, with screens
 * that draw nothing. One route list serves twice: it builds the navigators and is handed to
 * `setRouteTable`, so lookups and the rendered tree agree. A screen puts its own opener in
 * `screens` when it renders; tests open routes from there with `openFrom`, or from the main stack
 * with `open`, and compare the text that `shown` makes from the root state. A screen must
 * therefore have rendered before a test opens something from it.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, type NavigationState, type PartialState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react';
import { navigationRef } from './navigationRef';
import { type Navigation, openRoute, replaceRoute, useOpenRoute } from './openRoute';
import type { AnyRouteList } from './routeList';
import { setRouteTable } from './routeTable';

type Open = (name: string, params?: object, options?: { push?: boolean; initial?: boolean }) => void;
/** Each screen's `openRoute` and navigation, by the screen's name. */
const screens: Record<string, { open: Open; navigation: Navigation }> = {};

/**
 * Called once for each entry while the lists are built, so a component keeps its identity between
 * renders.
 */
const screen = (name: string) =>
  function Screen({ navigation }: { navigation?: Navigation }) {
    const open = useOpenRoute() as Open;
    // The name alone is the key and nothing clears the record between tests: of several instances,
    // the one that rendered last counts.
    if (navigation) screens[name] = { open, navigation };
    return null;
  };

const list = (names: string[]): AnyRouteList =>
  Object.fromEntries(names.map((name) => [name, { component: screen(name) }]));

/**
 * Only `id` counts: `{ id: 7, from: 'report' }` and `{ id: 7 }` both give "ad_7", so they mean the
 * same instance.
 */
const key = ({ id }: { id: number }) => `ad_${id}`;

function navigator(create: () => ReturnType<typeof createNativeStackNavigator>, routes: AnyRouteList) {
  // Created outside `Inner`: a navigator made during a render would be a new component type each
  // time, and React would remount its screens.
  const { Navigator, Screen } = create();
  return function Inner() {
    return (
      <Navigator screenOptions={{ headerShown: false }}>
        {Object.entries(routes).map(([name, { component }]) => (
          <Screen key={name} name={name} component={component} />
        ))}
      </Navigator>
    );
  };
}
const inner = (routes: AnyRouteList) => ({ component: navigator(createNativeStackNavigator, routes), routes });

/**
 * `StatsScreen` is in both tabs, and `ContactsScreen` is also in the main stack and in `Settings`,
 * so a name alone doesn't decide where a route opens.
 */
const tabs = {
  HomeTab: inner(list(['HomeScreen', 'StatsScreen'])),
  AccountTab: inner({
    ...list(['AccountScreen', 'StatsScreen', 'ContactsScreen']),
    AdForm: { component: screen('AdForm'), key, isForm: true },
    SentScreen: { component: screen('SentScreen'), confirmsForm: () => true },
  }),
};
const routes: AnyRouteList = {
  TabsNavigator: { component: navigator(createBottomTabNavigator as never, tabs), routes: tabs },
  AdScreen: { component: screen('AdScreen'), key },
  ...list(['ReportScreen', 'ContactsScreen']),
  Settings: inner(list(['MenuScreen', 'ContactsScreen', 'ProfileScreen'])),
};
const Root = navigator(createNativeStackNavigator, routes);

/** The open routes, innermost last: "HomeTab HomeScreen | AdScreen 7". Of the tabs, only the selected one is listed. */
function shown(
  state: NavigationState | PartialState<NavigationState> | undefined = navigationRef.getRootState(),
): string {
  if (!state) return '';
  // A tab navigator's state holds its unselected tabs too. A partial state may lack the index;
  // then the first route counts.
  const visible = state.type === 'tab' ? [state.routes[state.index ?? 0]] : state.routes;
  return visible
    .map(({ name, params, state: below }) =>
      [name === 'TabsNavigator' ? '' : name, (params as { id?: number })?.id, below && `(${shown(below)})`]
        .filter(Boolean)
        .join(' '),
    )
    .join(' | ');
}

/**
 * The cast gets the test's own route names past the typed ones; the arguments are passed on
 * unchanged.
 */
const open: Open = (...args) => act(() => openRoute(navigationRef, ...(args as unknown as ['MyItemsScreen'])));
const openFrom = (from: string, ...args: Parameters<Open>) => act(() => screens[from].open(...args));

beforeEach(() => {
  // Keys and paths are looked up in this table, not in the rendered navigators, so it has to be
  // set before a test opens anything.
  setRouteTable(routes);
  render(
    <NavigationContainer ref={navigationRef}>
      <Root />
    </NavigationContainer>,
  );
});
afterEach(cleanup);

/**
 * What is open at the start: the first route at each level. `shown` leaves out the name
 * `TabsNavigator`, hence the bare parenthesis.
 */
const home = '(HomeTab (HomeScreen))';

test('the nearest navigator that has the route shows it', () => {
  openFrom('HomeScreen', 'StatsScreen');
  expect(shown()).toBe('(HomeTab (HomeScreen | StatsScreen))');
  // `AccountTab` has this route too, but it isn't around the caller. The search goes outwards from
  // the `HomeTab` stack past the tabs to the main stack.
  openFrom('StatsScreen', 'ContactsScreen');
  expect(shown()).toBe('(HomeTab (HomeScreen | StatsScreen)) | ContactsScreen');
  open('Settings');
  openFrom('MenuScreen', 'ContactsScreen');
  expect(shown()).toMatch(/Settings \(MenuScreen \| ContactsScreen\)$/);
});

test('an open route with the same key is returned to with new parameters, another key opens above', () => {
  open('AdScreen', { id: 7 });
  const first = navigationRef.getCurrentRoute()?.key;
  open('AdScreen', { id: 8 });
  open('ReportScreen');
  expect(shown()).toBe(`${home} | AdScreen 7 | AdScreen 8 | ReportScreen`);

  // Key "ad_7" is found at index 1, so the stack is cut there: `AdScreen` 8 and `ReportScreen`
  // close. The route object is copied with new parameters, which keeps its navigation key.
  openFrom('ReportScreen', 'AdScreen', { id: 7, from: 'report' });
  expect(shown()).toBe(`${home} | AdScreen 7`);
  expect(navigationRef.getCurrentRoute()).toMatchObject({ key: first, params: { id: 7, from: 'report' } });

  open('AdScreen', { id: 7 }, { push: true });
  expect(shown()).toBe(`${home} | AdScreen 7 | AdScreen 7`);
});

test('a route without a key is there once, unless pushed', () => {
  open('ReportScreen', { id: 1 });
  open('ReportScreen', { id: 2 });
  expect(shown()).toBe(`${home} | ReportScreen 2`);
  open('AdScreen', { id: 7 });
  // Both keys are undefined and so count as equal: the `ReportScreen` beneath is found, and
  // `AdScreen` closes.
  open('ReportScreen', { id: 3 });
  expect(shown()).toBe(`${home} | ReportScreen 3`);
  open('ReportScreen', { id: 4 }, { push: true });
  expect(shown()).toBe(`${home} | ReportScreen 3 | ReportScreen 4`);
});

test('a route that only a navigator elsewhere has is looked up from the main stack', () => {
  openFrom('HomeScreen', 'ProfileScreen');
  expect(shown()).toBe(`${home} | Settings (ProfileScreen)`);
  // The shortest path is `TabsNavigator`, `AccountTab`. Paths through the tabs default to
  // `initial: false`, which puts `AccountScreen` beneath the form.
  openFrom('ProfileScreen', 'AdForm', { id: 1 });
  expect(shown()).toBe('(AccountTab (AccountScreen | AdForm 1))');

  // The same rules hold inside a tab that is already open.
  open('StatsScreen');
  // `StatsScreen` went into `AccountTab`, as the focused path is tried before the shortest one.
  // That tab keeps its stack while `HomeTab` is selected, so form 1 is found there again.
  open('HomeTab');
  openFrom('HomeScreen', 'AdForm', { id: 1 });
  expect(shown()).toBe('(AccountTab (AccountScreen | AdForm 1))');
  openFrom('AdForm', 'AdForm', { id: 2 });
  expect(shown()).toBe('(AccountTab (AccountScreen | AdForm 1 | AdForm 2))');
  // Outside the tabs, `initial` defaults to true, which gave `ProfileScreen` alone above; false
  // puts `MenuScreen` beneath it.
  openFrom('AdForm', 'ProfileScreen', undefined, { initial: false });
  expect(shown()).toMatch(/Settings \(MenuScreen \| ProfileScreen\)$/);
});

test('an unsent form stays open beneath what else opens', () => {
  openFrom('HomeScreen', 'AdForm', { id: 1 });
  openFrom('AdForm', 'StatsScreen');
  // `AccountScreen` is open at index 0, but form 1 at index 1 would close on the way back, so a
  // second one is pushed.
  openFrom('StatsScreen', 'AccountScreen');
  openFrom('AccountScreen', 'AdForm', { id: 2 });
  openFrom('AdForm', 'StatsScreen');
  const first = 'AccountScreen | AdForm 1 | StatsScreen | AccountScreen';
  expect(shown()).toBe(`(AccountTab (${first} | AdForm 2 | StatsScreen))`);

  // `SentScreen` means that the second form was sent: going back may close it, but not the first one.
  openFrom('StatsScreen', 'SentScreen');
  openFrom('SentScreen', 'AccountScreen');
  expect(shown()).toBe(`(AccountTab (${first}))`);
  // The form itself may be returned to: it lies at index 1, not beneath an unsent form, and only
  // what is above it closes.
  openFrom('AccountScreen', 'AdForm', { id: 1 });
  expect(shown()).toBe('(AccountTab (AccountScreen | AdForm 1))');
});

test('a navigator can be opened with one of its routes, also when it is open already', () => {
  open('Settings', { screen: 'ProfileScreen', params: { id: 1 }, initial: false });
  expect(shown()).toBe(`${home} | Settings (MenuScreen | ProfileScreen 1)`);
  open('ReportScreen');
  // `Settings` lies beneath `ReportScreen`, so the main stack goes back first; then the inner
  // stack goes back to `MenuScreen`.
  open('Settings', { screen: 'MenuScreen' });
  expect(shown()).toBe(`${home} | Settings (MenuScreen)`);
  // The caller gave no `initial`, and the default for paths isn't added to the caller's own
  // parameters, so `StatsScreen` opens without `AccountScreen` beneath.
  open('AccountTab', { screen: 'StatsScreen' });
  expect(shown()).toBe('(AccountTab (StatsScreen))');
  open('Settings', { screen: 'ProfileScreen', id: 5 });
  // `id` is the navigator's own parameter, so 6 replaces 5 on `Settings`, while `MenuScreen` is
  // pushed inside it.
  open('Settings', { screen: 'MenuScreen', id: 6 });
  expect(shown()).toMatch(/ Settings 6 \(ProfileScreen \| MenuScreen\)$/);
  // Without parameters of its own, `Settings` keeps the 6 that it holds.
  open('Settings', { screen: 'ProfileScreen' });
  expect(shown()).toMatch(/ Settings 6 \(ProfileScreen\)$/);
});

test('`replaceRoute` replaces the current route of the navigator that has the new one', () => {
  const replace = replaceRoute as unknown as (navigation: Navigation, name: string, params?: object) => void;
  open('AdScreen', { id: 7 });
  open('Settings', { screen: 'ProfileScreen' });
  // The main stack is the nearest navigator with `ReportScreen`, so all of `Settings` is replaced,
  // not just `ProfileScreen` inside it.
  act(() => replace(screens.ProfileScreen.navigation, 'ReportScreen', { id: 3 }));
  expect(shown()).toBe(`${home} | AdScreen 7 | ReportScreen 3`);
  // "ad_7" is open beneath, so this goes back to it; replacing would leave two instances of
  // `AdScreen` 7.
  act(() => replace(navigationRef, 'AdScreen', { id: 7 }));
  expect(shown()).toBe(`${home} | AdScreen 7`);
  act(() => replace(navigationRef, 'Settings', { screen: 'ProfileScreen' }));
  expect(shown()).toBe(`${home} | Settings (ProfileScreen)`);
});

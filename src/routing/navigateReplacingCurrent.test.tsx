/*
 * Mounts real navigators, a stack with tabs and a stack inside one tab, and checks the state after
 * the current route has been replaced. The container needs `navigationRef`, because the tested
 * function dispatches through it.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { TabsEnum } from '@/common/enums';
import { navigateReplacingCurrent } from './navigateReplacingCurrent';
import { navigationRef } from './navigationRef';

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Nothing = () => null;

const Account = () => (
  <Stack.Navigator>
    <Stack.Screen name="AccountScreen" component={Nothing} />
    <Stack.Screen name="MyItemsTabScreen" component={Nothing} />
  </Stack.Navigator>
);
/**
 * The tabs come from `TabsEnum`, in the same order in which the function builds its routes, so
 * that the indexes agree.
 */
const TabsNavigator = () => (
  <Tabs.Navigator tabBar={Nothing}>
    {Object.keys(TabsEnum).map((name) => (
      <Tabs.Screen key={name} name={name} component={name === 'AccountTab' ? Account : Nothing} />
    ))}
  </Tabs.Navigator>
);

test('new tabs replace the current route, above the old tabs', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="TabsNavigator" component={TabsNavigator} />
        <Stack.Screen name="PromotionScreen" component={Nothing} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Puts a route above the tabs: with the tabs on top, they would be replaced themselves.
  act(() => navigationRef.navigate('PromotionScreen'));
  const [oldTabs] = navigationRef.getRootState()?.routes ?? [];
  act(() => navigateReplacingCurrent(TabsEnum.AccountTab, 'MyItemsTabScreen'));

  const routes = navigationRef.getRootState()?.routes ?? [];
  expect(routes.map(({ name }) => name)).toEqual(['TabsNavigator', 'TabsNavigator']);
  // The same key shows that the old tabs were kept and not built again.
  expect(routes[0].key).toBe(oldTabs.key);
  expect(routes[1].state).toMatchObject({
    index: TabsEnum.AccountTab,
    routes: Object.keys(TabsEnum).map((name) => ({ name })),
  });
  // The array must match in length too, so `AccountScreen`, the first screen of that stack, must
  // not lie beneath.
  expect(routes[1].state?.routes[TabsEnum.AccountTab].state?.routes).toMatchObject([{ name: 'MyItemsTabScreen' }]);
});

/*
 * Builds the bottom tab navigator from the `tabRoutes` table, which decides the order, components,
 * titles and icons. This code adds the translation, the custom bar and the unread badge.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useTranslation } from 'react-i18next';
import { hideScenesBehind } from '@/frames/hideScenesBehind';
import { MessagesTabBadge } from './MessagesTabBadge';
import { TabBar } from './TabBar';
import { TabBarIcon } from './TabBarIcon';
import { tabRoutes } from './tabRoutes';

/**
 * Created once, outside the component: a navigator made during render would mount again and lose
 * its state.
 */
const { Navigator, Screen } = createBottomTabNavigator();

export function TabNavigator() {
  const { t } = useTranslation();

  return (
    <Navigator
      tabBar={(props) => <TabBar {...props} />}
      screenOptions={(scene) => ({ headerShown: false, ...hideScenesBehind(scene) })}
    >
      {Object.entries(tabRoutes).map(([name, { component, title, icon }]) => (
        <Screen
          key={name}
          name={name}
          component={component}
          options={{
            title: t(title),
            // Mounts the home screen at once, whichever tab opens first: it checks if this build is still supported.
            lazy: name !== 'HomeTab',
            // `TabBar` calls this with a size of 32 and a color that depends on focus.
            tabBarIcon: ({ size, color }) => (
              <TabBarIcon source={icon} size={size} color={color}>
                {name === 'MessagesTab' && <MessagesTabBadge />}
              </TabBarIcon>
            ),
          }}
        />
      ))}
    </Navigator>
  );
}

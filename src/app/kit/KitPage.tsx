/*
 * Shows the same kit screens in two tabs under the app's own `TabBar`, so that the bar and the
 * switch between stacks can be tried as well.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStack } from '@/frames/createStack';
import { KText } from '@/ui/text/KText';
import { TabBar } from '../tabs/TabBar';
import { kitScreens } from './kitScreens';

const Tabs = createBottomTabNavigator();
/**
 * Each call makes a separate stack, so what is opened in one tab leaves the other where it was.
 */
const FirstTab = createStack(kitScreens);
const SecondTab = createStack(kitScreens);

/** For development and tests: everything that screens are made of, to look at and to try out. */
export default function KitPage() {
  return (
    <Tabs.Navigator tabBar={(props) => <TabBar {...props} />} screenOptions={{ headerShown: false }}>
      <Tabs.Screen name="FirstTab" component={FirstTab} options={{ title: 'First', tabBarIcon: tabIcon('1') }} />
      <Tabs.Screen name="SecondTab" component={SecondTab} options={{ title: 'Second', tabBarIcon: tabIcon('2') }} />
    </Tabs.Navigator>
  );
}

/**
 * Makes a tab's icon from a text, in the colour that the tab bar passes in.
 */
const tabIcon = (text: string) =>
  function TabIcon({ color }: { color: string }) {
    return (
      <KText type="h-xl" style={{ color }}>
        {text}
      </KText>
    );
  };

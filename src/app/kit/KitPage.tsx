import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { GlobalOverlay } from '@/frames/GlobalOverlay';
import { TabBarProvider } from '@/frames/TabBarProvider';
import { KActionSheet } from '@/ui/sheets/KActionSheet';
import { adRoutes, locationRoutes } from '@/screens/ad/routes';
import { contactRoutes } from '@/screens/account/routes';
import { LoginBottomSheet } from '@/screens/auth/LoginBottomSheet';
import { authRoutes } from '@/screens/auth/routes';
import { categoryRoutes, filterRoutes } from '@/screens/filters/routes';
import { homeRoutes } from '@/screens/home/routes';
import { useAppSelector } from '@/store/hooks';
import { useKelvoFonts } from '@/ui/text/fonts';
import { KText } from '@/ui/text/KText';
import { DarkTheme, LightTheme } from '@/ui/theme/theme';
import { pickerRoutes } from '../appRoutes';
import { createStack } from '@/frames/createStack';
import { TabBar } from '../tabs/TabBar';
import { useInterfaceLanguage } from '../useInterfaceLanguage';
import { KitModalScreen } from './KitModalScreen';
import { KitScreen } from './KitScreen';
import { KitSectionScreen } from './KitSectionScreen';

const screens = {
  KitScreen: { component: KitScreen, title: 'Kit' },
  KitSectionScreen: { component: KitSectionScreen, title: ({ name }: { name: string }) => name },
  ListBoxScreen: pickerRoutes.ListBoxScreen,
};

const Tabs = createBottomTabNavigator();
const FirstTab = createStack(screens);
const SecondTab = createStack(screens);

const KitTabs = () => (
  <Tabs.Navigator tabBar={(props) => <TabBar {...props} />} screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="FirstTab" component={FirstTab} options={{ title: 'First', tabBarIcon: tabIcon('1') }} />
    <Tabs.Screen name="SecondTab" component={SecondTab} options={{ title: 'Second', tabBarIcon: tabIcon('2') }} />
  </Tabs.Navigator>
);

const tabIcon = (text: string) =>
  function TabIcon({ color }: { color: string }) {
    return (
      <KText type="h-xl" style={{ color }}>
        {text}
      </KText>
    );
  };

const MainStack = createStack({
  KitTabs: { component: KitTabs },
  KitBackStack: { component: createStack(screens, { showBack: true }) },
  KitModalStack: {
    component: createStack({ KitModalScreen: { component: KitModalScreen, title: 'Modal' } }),
    opening: 'bottom',
  },
  FiltersNavigator: {
    component: createStack(
      { ...filterRoutes, ...pickerRoutes, ...categoryRoutes, ...locationRoutes },
      { showBack: true },
    ),
  },
  AuthNavigator: { component: createStack(authRoutes), opening: 'bottom', swipe: false },
  ...contactRoutes,
  ...adRoutes,
  ...locationRoutes,
  ItemsListScreen: homeRoutes.ItemsListScreen,
});

/** For development and tests: everything that screens are made of, to look at and to try out. */
export default function KitPage() {
  const theme = useAppSelector(({ user }) => (user.theme === 2 ? DarkTheme : LightTheme));
  const hasFonts = useKelvoFonts();
  useInterfaceLanguage();

  if (!hasFonts) return null;

  return (
    <NavigationContainer theme={theme} documentTitle={{ enabled: false }}>
      <BottomSheetModalProvider>
        <TabBarProvider>
          <MainStack />
        </TabBarProvider>
        <LoginBottomSheet />
        <KActionSheet />
      </BottomSheetModalProvider>
      <GlobalOverlay />
    </NavigationContainer>
  );
}

/*
 * Builds the page with its top tabs: three for saved things and one for recently viewed ads. The
 * navigator's state holds the current tab; the custom tab bar reads the route name from it and
 * gives it to the header, so that the clear button acts on the list in view. The input sheet
 * stands beside the navigator, so it is mounted once and not per tab.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ItemTab } from '@/frames/topTabs/ItemTab';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import type { SavedTab } from './clearings';
import { InputMessageBottomSheet } from './InputMessageBottomSheet';
import { RecentAdsScreen } from './RecentAdsScreen';
import { SavedAdsScreen } from './SavedAdsScreen';
import { SavedItemsHeader } from './SavedItemsHeader';
import { SavedSearchesScreen } from './SavedSearchesScreen';
import { SavedUsersScreen } from './SavedUsersScreen';

const { Navigator, Screen } = createMaterialTopTabNavigator();

/** What people have saved, and what they have looked at lately. */
export default function SavedItemsTabs() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { top } = useSafeAreaInsets();

  // The route names must be keys of `clearings`: the cast hides a mismatch from the compiler, and
  // the header would then fail when it takes the entry apart. `lazy` mounts a tab at its first
  // visit. Swiping between tabs is off, which leaves sideways movements to the rows of the saved
  // lists.
  return (
    <View style={[styles.page, { paddingTop: top, backgroundColor: colors.bgPrimary }]}>
      <Navigator
        screenOptions={{ lazy: true, swipeEnabled: false, sceneStyle: { backgroundColor: colors.bgPrimary } }}
        tabBar={(props) => (
          <>
            <SavedItemsHeader tab={props.state.routeNames[props.state.index] as SavedTab} />
            <ItemTab {...props} style={styles.pills} />
          </>
        )}
      >
        <Screen name="ads" component={SavedAdsScreen} options={{ tabBarLabel: t('ads') }} />
        <Screen name="users" component={SavedUsersScreen} options={{ tabBarLabel: t('users') }} />
        <Screen name="searches" component={SavedSearchesScreen} options={{ tabBarLabel: t('searches') }} />
        <Screen name="recent_ads" component={RecentAdsScreen} options={{ tabBarLabel: t('recent_viewed') }} />
      </Navigator>
      <InputMessageBottomSheet />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, pills: { position: 'relative', paddingTop: 0 } });

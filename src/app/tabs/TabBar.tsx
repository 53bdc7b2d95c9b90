/*
 * Draws one button for each tab route and turns a press into navigation. A press passes two
 * guards, against a quick second tap and against closing a form, and then emits `tabPress`; the
 * tab changes if it isn't focused and no listener prevented it. Visibility, opacity and height are
 * shared with the screens through `useTabBar`.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SECOND_TAP } from '@/common/constants';
import { useTabBar } from '@/frames/useTabBar';
import { isFillingIn } from '@/routing/findForm';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { TAB_BAR_HEIGHT } from '@/frames/tabBarHeight';
import { useUnreadCount } from './useUnreadCount';

/** Floats over the bottom of the tabs. It reports its height, so that screens can leave that space free. */
export function TabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const unread = useUnreadCount();
  const { bottom } = useSafeAreaInsets();
  const { isTabBarVisible, tabBarOpacity, setTabBarHeight, showTabBar } = useTabBar();
  // When a press last changed the tab. It is a ref because nothing drawn depends on it.
  const changedAt = useRef(0);
  // The shared value is read in a worklet, so fading doesn't render the bar again.
  const opacity = useAnimatedStyle(() => ({ opacity: tabBarOpacity.get() }));

  // Stays below the hooks, as an earlier return would change how many of them run.
  if (!isTabBarVisible) return null;
  return (
    <Animated.View
      style={[styles.bar, { paddingBottom: bottom, backgroundColor: colors.bgPrimary }, opacity]}
      onLayout={({ nativeEvent }) => setTabBarHeight(nativeEvent.layout.height)}
    >
      <View role="tablist" style={styles.row}>
        {state.routes.map(({ key, name }, index) => {
          const focused = index === state.index;
          const { tabBarIcon, title } = descriptors[key].options;
          const press = () => {
            // The second of two quick taps would take the new tab back to its first screen.
            if (focused && performance.now() - changedAt.current < SECOND_TAP) return;
            // Comes before the form check, so even a press that goes nowhere brings the bar back.
            showTabBar();
            // "+" is right below the form's button: a slip would go back to the tab's first screen, and close the form.
            if (focused && isFillingIn(navigation.getState())) return;
            // Emitted for the focused tab as well: its stack listens for this event to return to
            // its first screen.
            const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
            if (!focused && !defaultPrevented) {
              // Only a change of tab sets the time. If `SECOND_TAP` were 300, a tap on the new tab
              // 200 ms later would be ignored, and one 400 ms later would pass that guard.
              changedAt.current = performance.now();
              navigation.navigate(name);
            }
          };
          return (
            <TouchableOpacity
              key={key}
              role="tab"
              aria-label={
                name === 'MessagesTab' && unread ? `${title}, ${t('unread_count', { number: unread })}` : title
              }
              aria-selected={focused}
              style={styles.tab}
              onPress={press}
              onLongPress={() => navigation.emit({ type: 'tabLongPress', target: key })}
            >
              {tabBarIcon?.({ focused, size: 32, color: focused ? colors.controlBrand100 : colors.controlDisabled })}
            </TouchableOpacity>
          );
        })}
      </View>
    </Animated.View>
  );
}

/**
 * The bottom inset is padding below the row, so the height reported by the bar is `TAB_BAR_HEIGHT`
 * plus that inset.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  row: { height: TAB_BAR_HEIGHT, flexDirection: 'row', justifyContent: 'space-around', alignItems: 'center' },
  tab: { height: TAB_BAR_HEIGHT, justifyContent: 'center', paddingHorizontal: 12 },
});

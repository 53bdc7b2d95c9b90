/*
 * Draws a horizontally scrolling strip of pills, one for each route of a top tab navigator, and
 * keeps the chosen one in view. Each pill reports its width when it is laid out; the widths held
 * in state add up to the scroll position, and an effect scrolls there when that position or the
 * frame's width changes. The bar's top padding follows the shared header offset, unless the
 * caller's style sets its own.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { pressedState } from '@/platform/pressedState';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { useNavBar } from '../useNavBar';

/** In pixels: the space that the screens below leave free for the bar. */
export const ITEM_TAB_HEIGHT = 60;

/**
 * Used both for the layout of the strip and for the scroll position, which would drift by the
 * difference for each pill if the two had their own values.
 */
const PILL_GAP = 8;

/** A tab's parameters may hold the search and the filter of its list; a press on the tab keeps them. */
type ListHandlers = { filterFunction?: unknown; searchFunction?: unknown };

type ItemTabProps = MaterialTopTabBarProps & { style?: StyleProp<ViewStyle> };

/** The bar of top tabs: a strip of pills that rides up with the large title. */
export function ItemTab({ state, descriptors, navigation, style }: ItemTabProps) {
  const { colors } = useAppTheme();
  const { width } = useFrameSize();
  const { largeHeaderHeight, scrollY } = useNavBar();
  const strip = useRef<ScrollView>(null);
  // By route key. A pill that hasn't been laid out has no entry, which makes any sum that includes
  // it NaN.
  const [widths, setWidths] = useState<Record<string, number>>({});

  // Shrinks by one pixel for each pixel scrolled: with a title of 50, an offset of 20 leaves 30.
  // The clamp holds it at 50 during a pull past the top and at 0 once the title has gone.
  const belowTitle = useAnimatedStyle(() => ({
    paddingTop: interpolate(scrollY.get(), [0, largeHeaderHeight], [largeHeaderHeight, 0], 'clamp'),
  }));
  // Flattened first, as the padding may sit in a nested array of styles. A padding of 0 counts as
  // the caller's own too.
  const hasOwnPadding = StyleSheet.flatten(style)?.paddingTop !== undefined;

  // Hyphens are taken out, so "Active - 12" shows as "Active  12", with both spaces. A label that
  // is a function, or that has nothing left, gives way to the title and then to the route's name.
  const labels = state.routes.map(({ key, name }) => {
    const { tabBarLabel, title } = descriptors[key].options;
    return (typeof tabBarLabel === 'string' && tabBarLabel.replaceAll('-', '')) || title || name;
  });
  // Scrolled this far, the chosen pill is where the first one starts.
  const start = state.routes.slice(0, state.index).reduce((sum, { key }) => sum + widths[key] + PILL_GAP, 0);

  // Only the pills before the chosen one count: widths of 80 and 100 before the third give 80 + 8
  // + 100 + 8 = 196. The cleanup drops a scroll that is still waiting when a newer position
  // replaces it or the bar goes away.
  useEffect(() => {
    // Not all pills have been measured yet.
    if (Number.isNaN(start)) return;
    const timer = setTimeout(() => strip.current?.scrollTo({ x: start, animated: true }), 10);
    return () => clearTimeout(timer);
  }, [start, width]);

  return (
    <Animated.View style={[styles.bar, { backgroundColor: colors.bgPrimary }, !hasOwnPadding && belowTitle, style]}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.pills}
      >
        {state.routes.map(({ key, name, params }, index) => {
          const { tabBarAccessibilityLabel, tabBarButtonTestID } = descriptors[key].options;
          const isSelected = index === state.index;
          // A route may have no parameters at all; both handlers are then passed on as undefined.
          const { filterFunction, searchFunction }: ListHandlers = params ?? {};
          return (
            <TouchableOpacity
              key={key}
              accessibilityRole="button"
              {...pressedState(isSelected)}
              accessibilityLabel={tabBarAccessibilityLabel}
              testID={tabBarButtonTestID}
              activeOpacity={isSelected ? 1 : 0.2}
              onPress={() => navigation.navigate(name, { filterFunction, searchFunction })}
              onLayout={({ nativeEvent }) => setWidths((held) => ({ ...held, [key]: nativeEvent.layout.width }))}
              style={[styles.pill, { backgroundColor: isSelected ? colors.controlTabSelected : colors.controlDefault }]}
            >
              <KText
                type="p-xs"
                numberOfLines={1}
                // The strip keeps its height whatever the system's font size.
                maxFontSizeMultiplier={1.2}
                style={{ color: isSelected ? colors.textTabSelected : colors.text100 }}
              >
                {labels[index]}
              </KText>
            </TouchableOpacity>
          );
        })}
      </ScrollView>
    </Animated.View>
  );
}

/**
 * The bar lies over the screens and takes no room in their layout. Of the strip's 60 pixels, the
 * padding leaves 44 for the pills.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  strip: { height: ITEM_TAB_HEIGHT, flexGrow: 0, paddingVertical: 8 },
  pills: { alignItems: 'center', gap: PILL_GAP, paddingLeft: 16, paddingRight: 24 },
  pill: {
    maxWidth: 300,
    alignItems: 'center',
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 100,
  },
});

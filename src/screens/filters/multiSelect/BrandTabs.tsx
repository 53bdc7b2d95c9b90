/*
 * Draws a sideways scrolling row of tabs and brings the current one to the middle. Layout events
 * store the row's width and the tabs' places in refs, so measuring causes no render, and an effect
 * reads them when the groups or the current tab change. The parent keeps the current group and is
 * told of taps and drags.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet, TouchableOpacity } from 'react-native';
import type { IdPair } from '@/api/endpoints/FilterForm';
import type { Id } from '@/api/replies';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ChosenCount } from './ChosenCount';

type BrandTabsProps = {
  groups: IdPair[];
  current?: Id;
  /** How many are chosen, by group. */
  counts?: Map<Id | undefined, number>;
  onSelect: (group: Id) => void;
  /**
   * May go true, false, true, false in one swipe: the finger lifts before the momentum starts.
   */
  onDrag: (isDragging: boolean) => void;
};

/** Tabs for the groups of options, each with the number of chosen ones. The current tab stays in the middle. */
export function BrandTabs({ groups, current, counts, onSelect, onDrag }: BrandTabsProps) {
  const { colors } = useAppTheme();
  const row = useRef<ScrollView>(null);
  const rowWidth = useRef(0);
  const places = useRef(new Map<Id, LayoutRectangle>());

  // A tab that hasn't been measured yet has no place, so nothing scrolls.
  const centre = useEffectEvent((group?: Id) => {
    const place = group !== undefined && places.current.get(group);
    // A tab at 300 that is 100 wide, in a row of 360, gives 300 + (100 - 360) / 2 = 170. Near the
    // start the result would be negative, so it is held at 0.
    if (place) row.current?.scrollTo({ x: Math.max(0, place.x + (place.width - rowWidth.current) / 2) });
  });
  useEffect(() => centre(current), [groups, current]);

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => {
        rowWidth.current = nativeEvent.layout.width;
      }}
      onScrollBeginDrag={() => onDrag(true)}
      onScrollEndDrag={() => onDrag(false)}
      onMomentumScrollBegin={() => onDrag(true)}
      onMomentumScrollEnd={() => onDrag(false)}
      contentContainerStyle={styles.content}
    >
      {groups.map(([name, id]) => {
        const isCurrent = id === current;
        const color = isCurrent ? colors.textTabSelected : colors.textTabUnselected;
        return (
          <TouchableOpacity
            key={id}
            accessibilityRole="tab"
            aria-selected={isCurrent}
            onLayout={({ nativeEvent }) => places.current.set(id, nativeEvent.layout)}
            onPress={() => onSelect(id)}
            style={[styles.chip, { backgroundColor: isCurrent ? colors.controlTabSelected : colors.controlDefault }]}
          >
            <KText type="p-xs" style={{ color }}>
              {name}
            </KText>
            <ChosenCount count={counts?.get(id) ?? 0} type="p-xs" style={{ color }} />
          </TouchableOpacity>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8, paddingHorizontal: 20, paddingBottom: 12 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 100,
  },
});

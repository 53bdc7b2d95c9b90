/*
 * Draws the current choice as a horizontal strip of chips that slide in, close up and slide out.
 * The chips are worked out anew from `args`, `selected` and `currentGroup` on each render, and a
 * tap only reports the id through `onRemove`; the chip goes once the parent passes a shorter
 * `selected`.
 */
import { ScrollView, StyleSheet, TouchableOpacity } from 'react-native';
import Animated, { FadeInLeft, FadeOutLeft, LinearTransition } from 'react-native-reanimated';
import type { Id } from '@/api/replies';
import { useIsSheetOpen } from '@/ui/sheets/SheetContent';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { CloseIconWithBg } from './CloseIconWithBg';
import { getChips, type MultiSelectOpenArgs } from './multiSelectRules';

type SelectedItemsProps = {
  args: MultiSelectOpenArgs;
  selected: Id[];
  currentGroup?: Id;
  onRemove: (id: Id) => void;
};

/** Chips for the chosen options; a tap removes one. */
export function SelectedItems({ args, selected, currentGroup, onRemove }: SelectedItemsProps) {
  const { colors } = useAppTheme();
  // Chips slide out only while the sheet is open. Otherwise `exiting` is undefined and they go at
  // once when unmounted.
  const isSheetOpen = useIsSheetOpen();
  const chips = getChips(args, selected, currentGroup);
  // Has to stay below the hook calls, which React needs in the same order on every render. `chips`
  // can be empty although `selected` isn't, because ids that match no option give no chip.
  if (!chips.length) return null;

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      {chips.map(([name, id]) => (
        <Animated.View key={id} entering={entering} exiting={isSheetOpen ? exiting : undefined} layout={moving}>
          <TouchableOpacity
            accessibilityRole="button"
            onPress={() => onRemove(id)}
            style={[styles.chip, { backgroundColor: colors.text200 }]}
          >
            <KText type="p-xxs" style={{ color: colors.textInverse }}>
              {name}
            </KText>
            <CloseIconWithBg />
          </TouchableOpacity>
        </Animated.View>
      ))}
    </ScrollView>
  );
}

const entering = FadeInLeft.duration(240);
const exiting = FadeOutLeft.duration(140);
const moving = LinearTransition.springify().damping(18).mass(0.4);

const styles = StyleSheet.create({
  content: { gap: 8, paddingHorizontal: 20, paddingBottom: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingLeft: 12,
    paddingRight: 6,
    borderRadius: 100,
  },
});

/*
 * Draws a bordered card with a tickable row and, if there is a description, an info icon that
 * toggles a tooltip with that text. The tick is controlled: a press only calls `onToggle`, and the
 * box changes when the parent passes a new `isChecked`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { InfoTooltipIcon } from '@/ui/tooltips/InfoTooltipIcon';
import { KText } from '@/ui/text/KText';
import { themeSection } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useTextTooltip } from '@/ui/tooltips/useTextTooltip';
import { CheckBoxIcon } from './CheckBoxIcon';
import { CheckedCheckBoxIcon } from './CheckedCheckBoxIcon';

/**
 * `isChecked` is judged by truthiness, so 0 and undefined leave the box empty and 1 ticks it.
 */
type CheckBoxBlockProps = { title: string; description?: string; isChecked: unknown; onToggle: () => void };

/** A box to tick, with an icon that explains it. Needs a `TooltipProvider` around it. */
export function CheckBoxBlock({ title, description, isChecked, onToggle }: CheckBoxBlockProps) {
  const { dark, colors } = useAppTheme();

  // The icon's touchable is a sibling of the tickable row, not a child, so asking for the
  // explanation doesn't toggle the box.
  return (
    <View style={[styles.block, themeSection[Number(dark)]]}>
      <TouchableOpacity accessibilityRole="checkbox" aria-checked={!!isChecked} onPress={onToggle} style={styles.row}>
        {isChecked ? <CheckedCheckBoxIcon /> : <CheckBoxIcon />}
        <KText type="p-md" style={[styles.title, { color: colors.text100 }]}>
          {title}
        </KText>
      </TouchableOpacity>
      {!!description && <Explanation title={title} description={description} />}
    </View>
  );
}

/**
 * A component of its own because hooks can't be called conditionally: `useTextTooltip` runs only
 * for blocks that have a description.
 */
function Explanation({ title, description }: { title: string; description: string }) {
  const { anchor, toggle } = useTextTooltip(description);

  return (
    <TouchableOpacity
      ref={anchor}
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityHint={description}
      hitSlop={10}
      onPress={toggle}
    >
      <InfoTooltipIcon iconColor="#6D6F89" />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    marginHorizontal: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
  },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 16 },
  title: { flex: 1 },
});

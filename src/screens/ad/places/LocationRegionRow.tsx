/*
 * Draws a region's header as two touch areas side by side, the name and the arrow. It keeps no
 * state: whether the region is chosen or unfolded comes from the parent, which also decides what
 * the two taps do.
 */
import { StyleSheet, View } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { DownArrowIcon } from '@/ui/icons/DownArrowIcon';
import { LocationName } from './LocationName';
import { UpArrowIcon } from '@/ui/icons/UpArrowIcon';

type LocationRegionRowProps = {
  name: string;
  isMany: boolean;
  isChosen: boolean;
  isExpanded: boolean;
  onChoose: () => void;
  onToggle: () => void;
};

/** In a multiple choice the name chooses all cities and the arrow unfolds them; otherwise both unfold them. */
export function LocationRegionRow({ isExpanded, onChoose, onToggle, ...name }: LocationRegionRowProps) {
  const Arrow = isExpanded ? UpArrowIcon : DownArrowIcon;

  // In a single choice the name already tells screen readers whether the region is unfolded, so
  // the arrow is hidden from them. In a multiple choice the name reports its checkbox instead, and
  // the arrow becomes a control of its own, labelled with the region's name.
  return (
    <View style={styles.row}>
      <CAction
        accessibilityRole={name.isMany ? 'checkbox' : 'button'}
        {...(name.isMany ? { 'aria-checked': name.isChosen } : { 'aria-expanded': isExpanded })}
        onPress={onChoose}
        style={styles.name}
      >
        <LocationName {...name} />
      </CAction>
      <CAction
        accessibilityLabel={name.name}
        aria-expanded={isExpanded}
        aria-hidden={!name.isMany}
        onPress={onToggle}
        style={styles.arrow}
      >
        <Arrow />
      </CAction>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 52 },
  name: { flex: 1, justifyContent: 'center', paddingVertical: 12 },
  arrow: { width: 56, alignItems: 'flex-end', justifyContent: 'center' },
});

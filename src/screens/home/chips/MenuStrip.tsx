/*
 * Draws the server's chips as a horizontal row that scrolls sideways. MenuStrip leaves out the
 * chips whose type the app doesn't know and sends each press to the handler from usePressChip.
 * Chip reads the search filters from the store to find out whether it is selected, and derives its
 * colours from that, its icon from the theme and its text from its type. A press on a filter chip
 * changes the store, so the new look comes back from there and not from the press.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import { pressedState } from '@/platform/pressedState';
import { useAppSelector } from '@/store/hooks';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { KSvg } from '@/ui/images/KSvg';
import { RightArrow } from '@/ui/icons/RightArrow';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { isChipSelected, isKnownChip } from './chipRules';
import { usePressChip } from './usePressChip';

/** The row of chips from the server: they start a search, filter the current one or open a story. */
export function MenuStrip({ data }: { data?: MenuStripChip[] }) {
  const pressChip = usePressChip();
  // Missing data, an empty list and a list of unknown types all end in null below, so no empty row
  // takes up space.
  const chips = data?.filter(isKnownChip);
  if (!chips?.length) return null;

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.row}
    >
      {chips.map((chip, index) => (
        <Chip key={index} chip={chip} onPress={() => pressChip(chip)} />
      ))}
    </ScrollView>
  );
}

function Chip({ chip, onPress }: { chip: MenuStripChip; onPress: () => void }) {
  const { colors, dark } = useAppTheme();
  const isSelected = useAppSelector(({ search }) => isChipSelected(chip, search.filterValues));
  // These two types open a bottom sheet, so they show their current value and a down arrow in
  // place of the title.
  const hasSheet = chip.type === 'picker' || chip.type === 'rangeinput';
  const svgIcon = dark ? chip.svgIconDarkMode : chip.svgIcon;
  // A selected picker or category chip gets the selected background but keeps its ordinary text
  // colour.
  const isMarked = isSelected && (chip.type === 'listitem' || chip.type === 'rangeinput');
  // Not `textBrand`: it is unreadable on a selected chip in the dark theme; in the light one, both are the same.
  const color = isMarked ? colors.textTabSelected : (chip.color ?? colors.text100);

  return (
    <CAction
      {...pressedState(isSelected)}
      onPress={onPress}
      style={[
        styles.chip,
        { backgroundColor: isSelected ? colors.controlTabSelected : (chip.bgcolor ?? colors.controlDefault) },
      ]}
    >
      {svgIcon ? (
        <KSvg uri={svgIcon} width={18} height={18} style={styles.icon} />
      ) : (
        !!chip.icon && (
          <CachedImage source={{ uri: chip.icon }} tintColor={colors.text100} style={[styles.icon, styles.bitmap]} />
        )
      )}
      <TextWrapper style={{ fontSize: 14, color }}>{hasSheet ? chip.valueText : chip.title}</TextWrapper>
      {hasSheet && <RightArrow size="tiny" type="down" tintColor={color} marginLeft={6} />}
    </CAction>
  );
}

/**
 * The bitmap is as large as the SVG icon, 18 by 18, so labels start at the same place with either
 * kind.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingHorizontal: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    marginHorizontal: 4,
    marginBottom: 2,
    borderRadius: 8,
  },
  icon: { marginRight: 8 },
  bitmap: { width: 18, height: 18 },
});

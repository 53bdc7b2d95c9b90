/*
 * Draws the label that the city and region rows share, and leaves taps and accessibility roles to
 * the row around it.
 */
import { StyleSheet, View } from 'react-native';
import { KText } from '@/ui/text/KText';
import { SquareRadioIcon } from '@/ui/icons/SquareRadioIcon';
import { SquareUncheckedRadioIcon } from '@/ui/icons/SquareUncheckedRadioIcon';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { CheckmarkIcon } from '@/ui/icons/CheckmarkIcon';

type LocationNameProps = { name: string; isMany: boolean; isChosen: boolean };

/** A place's name: with a checkbox in a multiple choice, otherwise with a tick if it is chosen. */
export function LocationName({ name, isMany, isChosen }: LocationNameProps) {
  const { colors } = useAppTheme();
  const Box = isChosen ? SquareRadioIcon : SquareUncheckedRadioIcon;
  // A multiple choice shows its state in the box, so the tick and the brand colour are kept for a
  // single choice.
  const isTicked = !isMany && isChosen;

  return (
    <View style={styles.line}>
      {isMany && <Box />}
      <KText type="p-lg" style={[styles.name, { color: isTicked ? colors.textBrand : colors.text100 }]}>
        {name}
      </KText>
      {isTicked && <CheckmarkIcon color={colors.textBrand} />}
    </View>
  );
}

/**
 * Without shrinking, a long name would push the tick out of the row instead of wrapping.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flexShrink: 1 },
});

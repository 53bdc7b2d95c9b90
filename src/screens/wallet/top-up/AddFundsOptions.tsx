/*
 * Shows a title over a segmented control with a name and a picture for each payment provider. The
 * selection belongs to the parent: a press passes an index to `onOptionPress`, and the marked
 * segment follows `selectedIndex`.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SegmentedControl } from '@/ui/fields/SegmentedControl';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type AddFundsOptionsProps = {
  /**
   * The position in this list is what identifies an option in `selectedIndex` and `onOptionPress`,
   * so reordering it while one is selected marks another.
   */
  options: { id: string; name: string; image: ReactNode }[];
  selectedIndex: number;
  onOptionPress: (index: number) => void;
};

/** The choice of the payment provider. */
export function AddFundsOptions({ options, selectedIndex, onOptionPress }: AddFundsOptionsProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (
    <View style={styles.column}>
      <KText type="display-xl" accessibilityRole="header" style={[styles.title, { color: colors.text100 }]}>
        {t('add_funds_title')}
      </KText>
      <SegmentedControl
        options={options.map(({ name, image }) => ({ title: name, drawing: image }))}
        selectedIndex={selectedIndex}
        onOptionPress={onOptionPress}
        backgroundColor={colors.controlDefault}
        selectedBackgroundColor={colors.bgPrimary}
        containerHeight={48}
        widthDiff={32}
        indicatorPadding={6}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12, marginBottom: 20 },
  title: { marginHorizontal: 16 },
});

/*
 * Draws a heading and a segmented control with one tile of icon and label per service. The choice
 * is held by the parent: `selectedIndex` comes in and a press reports an index. A service is known
 * here by its position alone, so the parent must read the index against the same order of
 * `options`.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SegmentedControl } from '@/ui/fields/SegmentedControl';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type PaidServicesOptionsProps = {
  options: { icon: ReactNode; label: string }[];
  selectedIndex: number;
  onOptionPress: (index: number) => void;
};

export function PaidServicesOptions({ options, selectedIndex, onOptionPress }: PaidServicesOptionsProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  // The label goes along twice: as plain text in `title`, and drawn below the icon.
  const tiles = options.map(({ icon, label }) => ({
    title: label,
    drawing: (
      <View style={styles.tile}>
        {icon}
        <KText type="h-sm" style={[styles.label, { color: colors.text100 }]}>
          {label}
        </KText>
      </View>
    ),
  }));

  return (
    <View style={styles.block}>
      <KText type="h-sm" style={{ color: colors.text100 }}>
        {t('choose_service')}
      </KText>
      <SegmentedControl
        options={tiles}
        selectedIndex={selectedIndex}
        onOptionPress={onOptionPress}
        backgroundColor={colors.controlDefault}
        selectedBackgroundColor={colors.bgPrimary}
        indicatorPadding={12}
        containerHeight={104}
      />
    </View>
  );
}

/**
 * Of the control's height of 104, a tile's padding and gap take 36 (12 + 12 + 12). That leaves at
 * most 68 for the icon and the lines of its label.
 */
const styles = StyleSheet.create({
  block: { gap: 12, marginTop: 24 },
  /** Keeps all icons at the same height, even if some labels take more lines than others. */
  tile: { flexShrink: 1, alignSelf: 'flex-start', alignItems: 'center', gap: 12, paddingVertical: 12 },
  label: { textAlign: 'center' },
});

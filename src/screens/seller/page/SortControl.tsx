/*
 * Draws an icon and a label as one pressable row; the label and the press handler come from the
 * page object, so it keeps no state.
 */
import { StyleSheet } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { SortByIcon } from '@/ui/icons/SortByIcon';
import type { UserInfoPage } from './useUserInfoPage';

/** Shows the current order of the ads; a press offers others. */
export function SortControl({ page }: { page: UserInfoPage }) {
  const { colors } = useAppTheme();

  return (
    <CAction hitSlop={10} onPress={page.handleSortPress} style={styles.row}>
      <SortByIcon />
      <KText type="p-xs" numberOfLines={1} style={[styles.label, { color: colors.text300 }]}>
        {page.selectedSortLabel}
      </KText>
    </CAction>
  );
}

/**
 * Row and label may both shrink, so a long label is cut short instead of pushing the toolbar's
 * icons out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 6 },
  label: { flexShrink: 1 },
});

import { Platform, StyleSheet } from 'react-native';
import type { Theme } from '@/ui/theme/theme';

/** Shared by the pages and sheets that sell something for an ad. */
export const createPromotionStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    successScreenContainer: { flex: 1, gap: 45, paddingTop: 30, paddingHorizontal: 20 },
    successScreenWrapper: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
    successScreenImage: { marginBottom: 32 },
    successScreenText: { marginHorizontal: 50, color: colors.text100, textAlign: 'center' },

    scrollViewContainer: { paddingBottom: Platform.OS === 'android' ? 16 : 32 },
    container: { gap: 16, paddingHorizontal: 20 },
    headerText: { color: colors.text100 },
    configBlock: { gap: 20, padding: 16, borderRadius: 12, backgroundColor: colors.controlDefault },
    tooltipContainer: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 8 },
    autorenewText: { flexShrink: 1, color: colors.text100 },
    renewalText: { flexShrink: 1, color: colors.text100 },
    upgradeBlock: { gap: 8, padding: 16, borderRadius: 12, backgroundColor: colors.controlBrand200 },
    upgradeBlockInfo: { color: colors.text100 },
    upgradeBlockButton: { color: colors.textBrand },
    remindButton: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
    remindText: { color: colors.textBrand },
    initialLoaderContainer: { minHeight: 500, alignItems: 'center', justifyContent: 'center', paddingVertical: 40 },
  });

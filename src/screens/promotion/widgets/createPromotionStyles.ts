import { StyleSheet } from 'react-native';
import type { Theme } from '@/ui/theme/theme';

/** What the pages and sheets that sell something for an ad have in common. */
export const createPromotionStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    successScreenContainer: { flex: 1, gap: 45, paddingTop: 30, paddingHorizontal: 20 },
    successScreenWrapper: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
    successScreenImage: { marginBottom: 32 },
    successScreenText: { marginHorizontal: 50, color: colors.text100, textAlign: 'center' },
  });

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useTabBar } from '@/frames/useTabBar';
import { SpokenText } from '@/ui/text/SpokenText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Floats above a map without ads, where the "List" button is otherwise. */
export function EmptyMapNotice() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { tabBarHeight } = useTabBar();

  return (
    <View style={[styles.notice, { bottom: tabBarHeight + 10, backgroundColor: colors.bgPrimary }]}>
      <SpokenText type="p-sm" style={{ color: colors.text100 }}>
        {t('empty_search_results_title')}
      </SpokenText>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    position: 'absolute',
    alignSelf: 'center',
    paddingVertical: 6,
    paddingHorizontal: 24,
    borderRadius: 30,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
    // The map can be moved from here, too.
    pointerEvents: 'none',
  },
});

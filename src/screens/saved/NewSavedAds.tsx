/*
 * Draws a small pill with the number of new ads, or nothing when there are none.
 */
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type NewSavedAdsProps = { ads?: string | number; style?: StyleProp<ViewStyle> };

/** How many ads have come since the person last looked. */
export function NewSavedAds({ ads, style }: NewSavedAdsProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // Undefined, 0 and an empty string all draw nothing. Otherwise 1 gives the number with the
  // single form, while 5 gives "5+" with the plural, so callers take a "+" out of the value before
  // they pass it.
  if (!ads) return null;

  return (
    <View style={[styles.pill, { backgroundColor: colors.controlBrand100 }, style]}>
      <KText type="h-tiny" style={{ color: colors.textInverse }}>
        {Number(ads) < 2 ? `${ads} ${t('new_ads_single')}` : `${ads}+ ${t('new_ads')}`}
      </KText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', marginRight: 6, paddingVertical: 5, paddingHorizontal: 7, borderRadius: 20 },
});

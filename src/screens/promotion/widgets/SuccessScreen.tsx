/*
 * Confirms a purchase with an image and a title, and offers one button that leads to the user's
 * active ads. The caller supplies the drawing and the text, so the same layout serves different
 * services; its styles are shared with the selling pages.
 */
import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { MyAdsTabsEnum } from '@/common/enums';
import { useOpenRoute } from '@/routing/openRoute';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useStyles } from '@/ui/theme/useStyles';
import { createPromotionStyles } from './createPromotionStyles';

type SuccessScreenProps = {
  image: ReactElement;
  title: string;
  /** Called once the list of the user's ads has opened; a sheet then closes. */
  onClose?: () => void;
};

/** Replaces the offer after a service for an ad was bought. */
export function SuccessScreen({ image, title, onClose }: SuccessScreenProps) {
  const { t } = useTranslation();
  const styles = useStyles(createPromotionStyles);
  const openRoute = useOpenRoute();

  // The target is nested: the account tab, in it the screen with the user's ads, and in that the
  // active tab. With `initial: false`, React Navigation puts the tab's own first screen below when
  // it isn't mounted yet, so that going back leads there.
  const showActiveAds = () => {
    const params = { screen: MyAdsTabsEnum.ActiveTab };
    openRoute('AccountTab', { screen: 'MyItemsTabScreen', params, initial: false });
    onClose?.();
  };

  return (
    <View style={styles.successScreenContainer}>
      <View style={styles.successScreenWrapper}>
        <View style={styles.successScreenImage}>{image}</View>
        <KText type="p-xl" accessibilityRole="header" style={styles.successScreenText}>
          {title}
        </KText>
      </View>
      <KButton type="secondary" title={t('my_ads')} fullWidth onPress={showActiveAds} />
    </View>
  );
}

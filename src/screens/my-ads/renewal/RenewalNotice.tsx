/*
 * Offers one way out of a renewal that doesn't fit: republishing the ad or changing the account
 * type. `needsUpgrade` decides first, and the text, the button's label and its action all follow
 * that one decision.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { createPromotionStyles } from '@/screens/promotion/widgets/createPromotionStyles';
import { KButton } from '@/ui/buttons/KButton';
import { type OwnAd, republishBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import { SpokenText } from '@/ui/text/SpokenText';
import { useStyles } from '@/ui/theme/useStyles';
import { needsUpgrade, type RenewChoice } from './renewRules';

type RenewalNoticeProps = RenewChoice & { item: OwnAd; onClose: () => void };

/** Suggests republishing or another account type. */
export function RenewalNotice({ item, onClose, ...choice }: RenewalNoticeProps) {
  const { t } = useTranslation();
  const styles = useStyles(createPromotionStyles);
  const openRoute = useOpenRoute();
  const { isForIndividual, form } = choice;
  const { republishText, isRenewed } = form?.infoData ?? {};
  // With `isForIndividual` false and the server's `isUserIndividiual` set, position 1 leads to the
  // upgrade and position 0 to republishing. If `republishText` is missing, the button stands
  // without a text.
  const offersRepublishing = (!isForIndividual || !!isRenewed) && !needsUpgrade(choice);
  const text = offersRepublishing ? republishText : t('auto_renew_rules');

  const press = () => {
    // The renewal sheet is dismissed before the republishing sheet or the account screen opens.
    onClose();
    if (offersRepublishing) republishBottomSheetRef.current?.open({ item, isActive: true });
    else openRoute('UserAccountSelectionScreen', { navigationTitle: '' });
  };

  return (
    <View style={styles.upgradeBlock}>
      {!!text && (
        <SpokenText type="p-sm" style={styles.upgradeBlockInfo}>
          {text}
        </SpokenText>
      )}
      <KButton type="native" onPress={press}>
        <KText type="p-sm" style={styles.upgradeBlockButton}>
          {t(offersRepublishing ? 'republish' : 'upgrade_account')}
        </KText>
      </KButton>
    </View>
  );
}

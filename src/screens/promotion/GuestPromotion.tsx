/*
 * Shows the promotion page to people who can't buy on it, with a single button whose text and
 * action both follow the login state. The choice comes from PromotionScreen and goes on to both
 * the page and the details, so the services can still be browsed here. Nothing in this component
 * pays.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { TabsEnum } from '@/common/enums';
import { navigateReplacingCurrent } from '@/routing/navigateReplacingCurrent';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { KButton } from '@/ui/buttons/KButton';
import { loginBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { PromotionPage } from './PromotionPage';
import { ServiceDetails } from './ServiceDetails';
import type { PromotionChoice } from './usePromotionChoice';

/** For people who look at another person's ad: leads to their own ads, or to the login. */
export function GuestPromotion({ choice }: { choice: PromotionChoice }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const isLoggedIn = useIsLoggedIn();

  // The optional call makes a press do nothing while the login sheet isn't mounted. After a login,
  // PromotionScreen moves on to the purchase by itself unless the route says isGuestUser; in that
  // case this page stays and the button leads to the ads.
  const goOn = () => {
    if (isLoggedIn) navigateReplacingCurrent(TabsEnum.AccountTab, 'MyItemsTabScreen', { showBack: true });
    else loginBottomSheetRef.current?.open();
  };

  // The key remounts the details when another service is chosen, so state held inside them doesn't
  // carry over.
  return (
    <PromotionPage choice={choice}>
      <ServiceDetails key={choice.service} choice={choice} />
      <View style={styles.box}>
        <KText type="p-md" style={styles.text}>
          {t(isLoggedIn ? 'choose_ad_to_continue' : 'login_required')}
        </KText>
        <KButton type="primary" title={t(isLoggedIn ? 'my_ads' : 'login')} fullWidth onPress={goOn} />
      </View>
    </PromotionPage>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    box: { gap: 16, marginTop: 24, padding: 16, borderRadius: 12, backgroundColor: colors.controlBrand200 },
    text: { color: colors.text100, textAlign: 'center' },
  });

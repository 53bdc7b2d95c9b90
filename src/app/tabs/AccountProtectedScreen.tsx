/*
 * Draws the signed-out account page as one scroll view: a card with a login prompt, then the
 * settings, which load lazily. The login button opens the shared login sheet through its ref and
 * names 'Account' as the place it was opened from. The heights of the two bars become padding, so
 * the content starts below the header and can scroll clear of the tab bar.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { lazyScreen } from '@/frames/lazyScreen';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { Page } from '@/frames/Page';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import { KButton } from '@/ui/buttons/KButton';
import { StandInContext } from '@/ui/lazyPart';
import { KText } from '@/ui/text/KText';
import { loginBottomSheetRef } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

const SettingsItems = lazyScreen(() => import('@/screens/account/settings/SettingsItems'));

/** The account tab of a signed-out person: the login button, above the settings that need no account. */
export function AccountProtectedScreen() {
  const { t } = useTranslation();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  const styles = useStyles(makeStyles);

  // With a header 100 high and a tab bar 80 high, the content gets 130 of padding above and 96
  // below.
  return (
    <NavBarScrollView
      leftComponent={<View />}
      title={t('my_account')}
      navBarTitleType="h-3xl"
      titlePadding={30}
      backgroundColor={styles.page.backgroundColor}
      contentContainerStyle={[styles.content, { paddingTop: largeHeaderHeight + 30, paddingBottom: 16 + tabBarHeight }]}
    >
      <View style={styles.card}>
        <KText type="p-md" style={styles.text}>
          {t('account_login_prompt')}
        </KText>
        <KButton type="secondary" title={t('login')} onPress={() => loginBottomSheetRef.current?.open('Account')} />
      </View>
      <StandInContext value={<Page type="loading" />}>
        <SettingsItems />
      </StandInContext>
    </NavBarScrollView>
  );
}

/**
 * `page` serves only to pass its color to the scroll view. The card's negative margin pulls it up
 * into the top padding, so it starts 18 below the header's height instead of 30.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    page: { backgroundColor: colors.bgSecondary },
    content: { gap: 16, backgroundColor: colors.bgSecondary },
    card: {
      backgroundColor: colors.bgPrimary,
      borderRadius: 20,
      padding: 20,
      gap: 12,
      marginHorizontal: 16,
      marginTop: -12,
      marginBottom: 5,
    },
    text: { color: colors.text100, marginBottom: 8 },
  });

/*
 * Explains the consequences of deleting the account and starts the deletion. The points come from
 * the server, together with a message that this screen doesn't show itself. The continue button
 * hands that message to the password sheet, which passes it on to the screen for the code. The tab
 * bar is hidden while this screen has focus, and the paddings are chosen to match.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGetUserDeleteAccountInfoQuery } from '@/api/endpoints/user';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import { openLink } from '@/platform/openAddress';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { settings } from '@/settings';
import { KButton } from '@/ui/buttons/KButton';
import { deleteAccountConfirmBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { DeleteAccountConfirmBottomSheet } from './DeleteAccountConfirmBottomSheet';
import { WarningBox } from './WarningBox';

/** Explains what deleting the account does; its button asks for the password. */
export default function UserDeleteAccountScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const { bottom } = useSafeAreaInsets();
  const { largeHeaderHeight } = useNavBar();
  const { hideTabBar, showTabBar } = useTabBar();
  const request = useGetUserDeleteAccountInfoQuery();

  // Hides the tab bar on focus and returns the function that brings it back, in the way of an
  // effect's cleanup. Without that return, the bar would stay hidden after leaving.
  useWhenFocused(() => {
    hideTabBar();
    return showTabBar;
  });

  // The sheet stands beside the request page, not inside it, so it is mounted whatever state the
  // request is in and its ref is ready when the button appears. The defaults cover fields that are
  // missing from the reply: no points are drawn and the message is empty. As the tab bar is
  // hidden, no height is reserved for it; the bottom padding is the safe area plus 20, so an inset
  // of 34 gives 54. The index can serve as a key because the points are plain texts without state.
  return (
    <>
      <RequestPage request={request} backgroundColor={colors.bgSecondary}>
        {({ info = [], success_message: successMessage = '' }) => (
          <NavBarKeyboardAwareScrollView
            backgroundColor={colors.bgSecondary}
            needExtraTabBarHeight={false}
            contentContainerStyle={[styles.content, { paddingTop: largeHeaderHeight + 16, paddingBottom: bottom + 20 }]}
          >
            <View style={styles.body}>
              <KText type="p-md" style={styles.text}>
                {t('deactivate_account_description')}
                <KText
                  accessibilityRole="link"
                  style={styles.link}
                  onPress={() => openLink(`mailto:${settings.supportMail}`)}
                >
                  {t('support_mail')}
                </KText>
              </KText>
              <WarningBox>
                <KText type="h-lg" accessibilityRole="header" style={styles.warning}>
                  {t('what_will_happen')}
                </KText>
                {info.length > 0 && (
                  <View style={styles.points}>
                    {info.map((point, index) => (
                      <View key={index} style={styles.point}>
                        <KText type="p-xs" style={styles.text}>
                          •
                        </KText>
                        <KText type="p-xs" style={[styles.text, styles.pointText]}>
                          {point}
                        </KText>
                      </View>
                    ))}
                  </View>
                )}
              </WarningBox>
            </View>
            <KButton
              type="primary"
              title={t('continue')}
              onPress={() => deleteAccountConfirmBottomSheetRef.current?.open({ successMessage })}
            />
          </NavBarKeyboardAwareScrollView>
        )}
      </RequestPage>
      <DeleteAccountConfirmBottomSheet />
    </>
  );
}

/**
 * Both the content and its body grow, so on a tall screen the spare height goes to the body and
 * the button sits at the bottom. The point's text takes the width left by the bullet, so its
 * wrapped lines stay aligned beside it.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { flexGrow: 1, gap: 24, paddingHorizontal: 16 },
    body: { flexGrow: 1, gap: 24 },
    text: { color: colors.text100 },
    link: { color: colors.textBrand },
    warning: { lineHeight: 24, color: colors.textError },
    points: { gap: 8 },
    point: { flexDirection: 'row', gap: 8 },
    pointText: { flex: 1 },
  });

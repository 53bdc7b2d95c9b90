/*
 * A sheet opened from elsewhere through `loginBottomSheetRef` that leads to signing in or
 * registering. A choice doesn't navigate at once: `goOnIn` notes the screen and dismisses the
 * sheet, and `dismissed` then opens that screen. Leaving the sheet without a choice ends up in
 * `dismissed` as well, and there drops the ad that was waiting to be saved.
 */
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logEvent } from '@/platform/analytics';
import { navigationRef } from '@/routing/navigationRef';
import { openRoute } from '@/routing/openRoute';
import { useAppDispatch } from '@/store/hooks';
import { clearAwaitingSavedItem } from '@/store/temporaryConfigSlice';
import { KBottomSheet } from '@/ui/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/KBottomSheetScrollView';
import { KButton } from '@/ui/KButton';
import { KText } from '@/ui/KText';
import { loginBottomSheetRef, type LoginTouchPoint } from '@/ui/sheetRefs';
import type { Theme } from '@/ui/theme';
import { useSheetReference } from '@/ui/useSheetReference';
import { useStyles } from '@/ui/useStyles';

/** Asks a signed-out person to sign in, wherever that is needed. */
export function LoginBottomSheet() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const dispatch = useAppDispatch();
  const sheetRef = useRef<KBottomSheetHandle>(null);
  const [from, setFrom] = useState<LoginTouchPoint>();
  /** Where the person goes on once the sheet has left. */
  const next = useRef<'LoginScreen' | 'RegisterScreen'>(undefined);

  useSheetReference(loginBottomSheetRef, {
    open: (touchPoint) => {
      logEvent('AutorizationModal_View', { touchPoint });
      setFrom(touchPoint);
      // The ref outlives a closing. Without this reset, a choice from an earlier visit would still
      // be there, and swiping the sheet away would open that screen.
      next.current = undefined;
      sheetRef.current?.present();
    },
    // Closing from outside sets no choice, so it counts as leaving and clears the ad that waits to
    // be saved.
    close: () => sheetRef.current?.dismiss(),
  });

  const goOnIn = (screen: 'LoginScreen' | 'RegisterScreen') => {
    // Must be set before `dismiss`, as `dismissed` reads it to tell a choice from a mere closing.
    // Being a ref, it can be read there without waiting for a render.
    next.current = screen;
    sheetRef.current?.dismiss();
  };

  const dismissed = () => {
    // Only a sign-in that follows may still save the ad whose heart was pressed.
    if (!next.current) return dispatch(clearAwaitingSavedItem());
    // Logged here and not on the press, so it counts once the sheet has gone. Registering logs
    // nothing at this point.
    if (next.current === 'LoginScreen') logEvent('Login_ScreenView', { touchpoint: from });
    // `from` goes along, so the next screen knows which touchpoint asked for the sign-in.
    openRoute(navigationRef, 'AuthNavigator', { screen: next.current, params: { from } });
  };

  return (
    <KBottomSheet ref={sheetRef} name="loginBottomSheet" onDismiss={dismissed}>
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <KText type="h-2xl" accessibilityRole="header" style={styles.title}>
          {t('login_prompt')}
        </KText>
        <KButton type="secondary" size="big" title={t('phone_or_email')} onPress={() => goOnIn('LoginScreen')} />
        <View style={styles.footer}>
          <KText type="p-md" style={styles.question}>
            {t('not_yet_registered')}
          </KText>
          <TouchableOpacity accessibilityRole="link" hitSlop={10} onPress={() => goOnIn('RegisterScreen')}>
            <KText type="p-md" style={styles.link}>
              {t('register')}
            </KText>
          </TouchableOpacity>
        </View>
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: {
      backgroundColor: colors.bgPrimary,
      paddingHorizontal: 20,
      paddingBottom: Platform.OS === 'ios' ? 32 : 16,
    },
    title: { color: colors.text100, textAlign: 'center', marginTop: 8, marginBottom: 24 },
    footer: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      columnGap: 8,
      marginTop: 20,
      marginBottom: 12,
    },
    question: { color: colors.text400 },
    link: { color: colors.textBrand },
  });

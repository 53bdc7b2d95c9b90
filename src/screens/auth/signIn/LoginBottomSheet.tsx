/*
 * Offers the ways to sign in on a sheet that opens through `loginBottomSheetRef`. A press doesn't
 * act at once: `choose` stores the chosen way in `next` and dismisses the sheet, and `dismissed`
 * starts it after the closing. Closing the sheet without a choice gives up what was waiting for
 * the sign-in. Which providers appear depends on the flags in `getAppInit` and, except for imID,
 * on the sign-in kits as well.
 */
import { type FC, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { appApi } from '@/api/endpoints/app';
import { logEvent } from '@/platform/analytics';
import { getSignInKits } from '@/platform/signInKits';
import { navigationRef } from '@/routing/navigationRef';
import { openRoute } from '@/routing/openRoute';
import { useAppDispatch } from '@/store/hooks';
import { clearAwaitingSavedItem, clearAwaitingSignIn } from '@/store/temporaryConfigSlice';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { loginBottomSheetRef, type LoginTouchPoint } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useSheetReference } from '@/ui/sheets/useSheetReference';
import { useStyles } from '@/ui/theme/useStyles';
import AppleLogo from './providers/apple.svg';
import FacebookLogo from './providers/facebook.svg';
import GoogleLogo from './providers/google.svg';
import ImIDLogo from './providers/imid.svg';
import { signInWith } from './signInWith';

/** Loads the code of the next screens while people look at this sheet. */
const loadNextScreens = () => Promise.all([import('./LoginScreen'), import('./RegisterScreen')]).catch(() => {});

/**
 * `isOffered` is `unknown` because it is only tested for truth: it can hold a flag from the
 * server, a missing kit, or `undefined` while there is no reply.
 */
type Provider = { name: string; Logo: FC<SvgProps>; isOffered: unknown; enter: () => void };

/** Asks a signed-out person to sign in, wherever that is needed. */
export function LoginBottomSheet() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const dispatch = useAppDispatch();
  // Only reads the cache: after a failed start, the screens reload `getAppInit`.
  const { data: appInit } = appApi.endpoints.getAppInit.useQueryState({});
  const sheetRef = useRef<KBottomSheetHandle>(null);
  const [from, setFrom] = useState<LoginTouchPoint>();
  /** The chosen way to sign in; it starts once the sheet has closed. */
  const next = useRef<{ begin: () => void; keepsHeart?: boolean }>(undefined);

  useSheetReference(loginBottomSheetRef, {
    open: (touchPoint) => {
      logEvent('AutorizationModal_View', { touchPoint });
      setFrom(touchPoint);
      // A way chosen during an earlier opening must not start when this one closes.
      next.current = undefined;
      sheetRef.current?.present();
      // Nothing waits for this, and a failure is swallowed: the sheet works without it.
      loadNextScreens();
    },
    close: () => sheetRef.current?.dismiss(),
  });

  // The choice is stored before the sheet is dismissed, because `dismissed` tells a choice from a
  // mere closing by what it finds there. Providers leave out `keepsHeart`, which then counts as
  // false.
  const choose = (begin: () => void, keepsHeart?: boolean) => {
    next.current = { begin, keepsHeart };
    sheetRef.current?.dismiss();
  };

  const open = (screen: 'LoginScreen' | 'RegisterScreen' | 'PartnerLoginScreen') =>
    openRoute(navigationRef, 'AuthNavigator', { screen, params: { from } });

  // Runs after the sheet has closed, so the event isn't logged at the press itself.
  const openLogin = () => {
    logEvent('Login_ScreenView', { touchpoint: from });
    open('LoginScreen');
  };

  // Handles each closing, whether by a choice or not. With Google, `begin` is set and `keepsHeart`
  // is undefined: the item to save is cleared, then the provider's sign-in starts. With the
  // registration, `keepsHeart` is true and the item stays. With no choice, the awaiting sign-in is
  // cleared and nothing starts.
  const dismissed = () => {
    // The sheet was opened again while it was closing: what people want now must not be cleared.
    if (sheetRef.current?.isOpen()) return;
    const { begin, keepsHeart } = next.current ?? {};
    // Emptied before `begin` runs, so that a later closing can't start the same way again.
    next.current = undefined;
    if (!begin) return dispatch(clearAwaitingSignIn());
    // What people wanted to save is kept only for a sign-in with a password, or a registration.
    if (!keepsHeart) dispatch(clearAwaitingSavedItem());
    // Comes after the clearing, so that a provider's sign-in doesn't find an item that was to be
    // given up.
    begin();
  };

  const { google, facebook, apple } = getSignInKits();
  // While `appInit` is undefined, no provider passes the filter below, and people can still choose
  // the password or the registration.
  const providers: Provider[] = [
    { name: 'imID', Logo: ImIDLogo, isOffered: appInit?.imID_login, enter: () => open('PartnerLoginScreen') },
    {
      name: 'Facebook',
      Logo: FacebookLogo,
      isOffered: facebook && appInit?.fb_login,
      // The kit is tested again because TypeScript can't conclude from `isOffered` that it exists.
      enter: () => facebook && signInWith.facebook(facebook),
    },
    {
      name: 'Google',
      Logo: GoogleLogo,
      isOffered: google && appInit?.google_login,
      enter: () => google && signInWith.google(google),
    },
    {
      name: 'Apple',
      Logo: AppleLogo,
      isOffered: apple && appInit?.apple_login,
      enter: () => apple && signInWith.apple(apple),
    },
  ];

  return (
    <KBottomSheet ref={sheetRef} name="loginBottomSheet" onDismiss={dismissed}>
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <KText type="h-2xl" accessibilityRole="header" style={styles.title}>
          {t('login_prompt')}
        </KText>
        <View style={styles.providers}>
          {providers
            .filter(({ isOffered }) => isOffered)
            .map(({ name, Logo, enter }) => (
              <KButton key={name} type="icon" icon={<Logo />} accessibilityLabel={name} onPress={() => choose(enter)} />
            ))}
        </View>
        <KButton type="secondary" size="big" title={t('phone_or_email')} onPress={() => choose(openLogin, true)} />
        <View style={styles.footer}>
          <KText type="p-md" style={styles.question}>
            {t('not_yet_registered')}
          </KText>
          <TouchableOpacity
            accessibilityRole="link"
            hitSlop={10}
            onPress={() => choose(() => open('RegisterScreen'), true)}
          >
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
    providers: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 20, marginBottom: 40 },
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

/*
 * Shows a centred error message with an icon and a link to the support screen. The message arrives
 * finished from the parent and is printed as it is, while the link's text is translated here.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { TitledPage } from '@/frames/TitledPage';
import { useOpenRoute } from '@/routing/openRoute';
import ImIDErrorIcon from '@/screens/business/verification/imid_error.svg';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { SpokenText } from '@/ui/text/SpokenText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Shown in place of the profile when the identity service has refused the person. */
export function IdentityError({ message }: { message: string }) {
  // Translates the link alone; the message has no fallback text, so the caller should render this
  // component with a non-empty one.
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // The support screen is nested, so the link names the settings navigator first and passes the
  // screen as its parameter.
  const openRoute = useOpenRoute();

  return (
    <TitledPage showNavbarHeader={false}>
      <View style={styles.column}>
        <ImIDErrorIcon />
        <SpokenText type="p-lg" style={[styles.text, { color: colors.text200 }]}>
          {message}
        </SpokenText>
        <CAction hitSlop={12} onPress={() => openRoute('SettingsNavigator', { screen: 'ContactSupportScreen' })}>
          <KText type="p-xs" style={[styles.link, { color: colors.text200 }]}>
            {t('contact_support_help')}
          </KText>
        </CAction>
      </View>
    </TitledPage>
  );
}

/**
 * The column fills the page, since centring it vertically needs the full height.
 */
const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, paddingHorizontal: 40 },
  text: { textAlign: 'center' },
  link: { textAlign: 'center', textDecorationLine: 'underline' },
});

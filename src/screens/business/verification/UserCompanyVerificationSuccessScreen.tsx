/*
 * Shows the title and the two texts that the documents screen took from the server's reply. The
 * close button and the button below the texts both call `showPersonalSettings`, so neither leads
 * back to the forms that were just sent.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { PageCloseButton } from '@/frames/header/PageCloseButton';
import { showPersonalSettings } from '@/routing/showPersonalSettings';
import { useRouteParams } from '@/routing/useRouteParams';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Confirms that the documents have arrived, and says what happens next. */
export default function UserCompanyVerificationSuccessScreen() {
  // The texts come only through the route; nothing is loaded here. Opened without params, the
  // screen still draws its buttons, with the title and texts undefined.
  const { title, message, businessMessage } = useRouteParams<'UserCompanyVerificationSuccessScreen'>() ?? {};
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const textStyle = { color: colors.text100 };

  // The empty view on the left fills the place in the header where a way back would otherwise
  // stand.
  return (
    <NavBarScrollView
      title={title}
      leftComponent={<View />}
      rightComponent={<PageCloseButton onPress={showPersonalSettings} />}
    >
      <View style={styles.texts}>
        <KText type="p-md" style={textStyle}>
          {message}
        </KText>
        <KText type="p-md" style={textStyle}>
          {businessMessage}
        </KText>
      </View>
      <KButton type="primary" title={t('business_settings')} onPress={showPersonalSettings} style={styles.button} />
    </NavBarScrollView>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 32, marginHorizontal: 20 },
  button: { marginTop: 40, marginHorizontal: 20, marginBottom: 20 },
});

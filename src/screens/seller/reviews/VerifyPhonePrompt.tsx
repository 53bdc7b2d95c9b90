/*
 * Shows the message it is given and a button that opens the contacts page in the settings.
 * WriteReviewScreen renders it in place of the form's rows when the server's reply contains an
 * errorMessage.
 */
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { Id } from '@/api/replies';
import { EmptyElement } from '@/frames/EmptyElement';
import { TitledPage } from '@/frames/TitledPage';
import { useOpenRoute } from '@/routing/openRoute';
import { KButton } from '@/ui/buttons/KButton';
import { VerifyPhoneIcon } from '@/ui/icons/VerifyPhoneIcon';

/** Replaces the review form until a phone number is confirmed, which leads back to the form. */
export function VerifyPhonePrompt({ id, message }: { id?: Id; message: string }) {
  const { t } = useTranslation();
  const openRoute = useOpenRoute();
  const { data: appInit } = useGetAppInitQuery({});

  // `returnTo` has to carry the id, because the review form requests nothing without one. If the
  // button is pressed before the app's initial data has arrived, armenianOnly is 0, the same as
  // when the setting is off.
  const verify = () =>
    openRoute('SettingsNavigator', {
      screen: 'UserContactsScreen',
      params: {
        po: 1,
        armenianOnly: appInit?.postArmenianOnly ? 1 : 0,
        useHorizontalTransition: true,
        returnTo: { screen: 'WriteReviewScreen', params: { id, useHorizontalTransition: true } },
      },
    });

  return (
    <TitledPage showNavbarHeader={false} centerComponent={<View />}>
      <EmptyElement icon={<VerifyPhoneIcon />} title={t('verify_phone_title')} description={message} />
      <View style={styles.foot}>
        <KButton type="secondary" fullWidth title={t('verify')} onPress={verify} />
      </View>
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  foot: { paddingHorizontal: 20, paddingBottom: Platform.OS === 'android' ? 20 : 40 },
});

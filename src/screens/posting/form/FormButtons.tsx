/*
 * Ends the ad form with its buttons: one leads on to the preview, the other keeps the ad as a
 * draft. Both actions come from `useSendAd`, and the form is found through the context, so the
 * buttons have to stand inside `AdFormContext`.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KButton } from '@/ui/buttons/KButton';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { isUnposted } from '../submitParts';
import { useAdFormState } from './AdFormContext';
import { useSendAd } from './useSendAd';

export function FormButtons() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // An ad that was posted before can't become a draft again, so it gets only the primary button.
  const canBeDraft = useAdFormState(({ step }) => isUnposted(step));
  const { showPreview, saveAsDraft } = useSendAd();

  return (
    <View style={styles.buttons}>
      {canBeDraft && (
        <KButton
          type="tertiary"
          title={t('save_as_draft')}
          onPress={saveAsDraft}
          style={[styles.button, { backgroundColor: colors.controlDisabled }]}
        />
      )}
      <KButton type="primary" title={t('next')} onPress={showPreview} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 12, marginTop: 20, marginHorizontal: 12 },
  button: { borderRadius: 8, paddingHorizontal: 12 },
});

/*
 * Fills a sheet with a title, a description, a way to try again and a way to close. `tryAgain`
 * decides between its button and the spinner; the close button stays in both cases, so people can
 * leave during a reload.
 */
import { useBottomSheet } from '@gorhom/bottom-sheet';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { KButton } from '../buttons/KButton';
import { KText } from '../text/KText';
import { useAppTheme } from '../theme/useAppTheme';
import { KBottomSheetScrollView } from './KBottomSheetScrollView';
import { Spinner } from '../Spinner';

/** Shown in a sheet after an error in its content. Without `tryAgain` it is reloading. */
export function SheetFailure({ tryAgain }: { tryAgain?: () => void }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // Belongs to the surrounding sheet, so this works only inside one. The button calls it without
  // arguments, or `close` would take the press event for its animation settings.
  const { close } = useBottomSheet();

  return (
    <KBottomSheetScrollView contentContainerStyle={styles.content}>
      <KText type="h-lg" style={[styles.text, { color: colors.text100 }]}>
        {t('empty_communication_title')}
      </KText>
      <KText type="p-sm" style={[styles.text, { color: colors.text400 }]}>
        {t('empty_communication_description')}
      </KText>
      {tryAgain ? <KButton type="secondary" title={t('try_again')} onPress={tryAgain} /> : <Spinner />}
      <KButton type="tertiary" title={t('close')} onPress={() => close()} />
    </KBottomSheetScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 20, paddingTop: 12, paddingBottom: 32 },
  text: { textAlign: 'center' },
});

/*
 * Lets people pick a language and confirm it, in a sheet that its parent presents through the
 * reference. Both the language and the confirmation are read from the store, not kept here.
 * Confirming only dispatches `completeNUF`; the sheet then stays, with a spinner in the button,
 * until the parent takes it away.
 */
import { BottomSheetView } from '@gorhom/bottom-sheet';
import type { Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { getLanguageIndex } from '@/common/getLanguageIndex';
import { LanguageSelector } from '@/screens/account/settings/LanguageSelector';
import { useChangeLanguage } from '@/screens/account/settings/useChangeLanguage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { completeNUF } from '@/store/userSlice';
import { Spinner } from '@/ui/Spinner';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** The first thing people see of the app. It only closes with the splash screen. */
export function LanguageSelectionBottomSheet({ ref }: { ref: Ref<KBottomSheetHandle> }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  // Runs on selection, not on confirmation, so the button below has no language to pass on.
  const changeLanguage = useChangeLanguage();
  // The list marks its selected entry by index, so the stored language is converted first.
  const language = useAppSelector(({ user }) => getLanguageIndex(user.language));
  // Turns true through the button's own dispatch. From then on the button is disabled, which
  // prevents a second confirmation during the wait.
  const isConfirmed = useAppSelector(({ user }) => !!user.nufComplete);
  // The back button, pulling down and dragging by handle or content are all turned off. If one of
  // them came back, people could dismiss the sheet without confirming.
  return (
    <KBottomSheet
      ref={ref}
      name="languageSelectionBottomSheet"
      hideHandleIndicator
      backHandlerDisabled
      enablePanDownToClose={false}
      // Only the splash screen is behind it; a backdrop would hide that.
      backdropComponent={undefined}
      enableHandlePanningGesture={false}
      enableContentPanningGesture={false}
    >
      <BottomSheetView style={styles.content}>
        <KText type="h-2xl" accessibilityRole="header" style={{ color: colors.text100 }}>
          {t('welcome_to_kelvo')}
        </KText>
        <LanguageSelector selectedLanguageId={language} onSelect={changeLanguage} />
        <KButton
          type="primary"
          size="big"
          title={isConfirmed ? undefined : t('confirm')}
          icon={isConfirmed && <Spinner color={colors.text100} />}
          isDisabled={isConfirmed}
          style={styles.button}
          onPress={() => dispatch(completeNUF(1))}
        />
      </BottomSheetView>
    </KBottomSheet>
  );
}

/**
 * The minimum height keeps the button at 60 or more when the spinner replaces its title.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingTop: 24, paddingBottom: 30 },
  button: { marginTop: 12, minHeight: 60 },
});

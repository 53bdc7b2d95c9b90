/*
 * Shows a sheet with a drawing, a short text and a button that leads to the update page. Nothing
 * here decides when it appears: its `open` and `close` go into a shared ref, through which
 * `checkForUpdate` opens it.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { openUpdatePage } from '@/platform/openUpdatePage';
import { FormButton } from '@/ui/buttons/FormButton';
import { UpdateDrawing } from '@/ui/images/UpdateDrawing';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { optionalUpdateBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { useSheetReference } from '@/ui/sheets/useSheetReference';

/** Offers an optional update. */
export function UpdateBottomSheet() {
  const { t } = useTranslation();
  const { sheetRef, open, close } = useDelayedOpen();
  // While this ref is empty, `checkForUpdate` leaves without recording the build as offered, so a
  // later check can still offer it.
  useSheetReference(optionalUpdateBottomSheetRef, { open, close });

  return (
    <KBottomSheet ref={sheetRef} name="updateBottomSheet">
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <UpdateDrawing width="100%" style={styles.drawing} />
        <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
          {t('force_update_title')}
        </TextWrapper>
        <TextWrapper color="text" style={styles.description}>
          {t('force_update_description')}
        </TextWrapper>
        <FormButton label={t('update_app')} onPress={openUpdatePage} marginTop={32} />
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

/**
 * The drawing has no height of its own; the ratio derives it from the width. A sheet 392 wide
 * leaves 392 − 2 × 32 = 328, which makes the drawing 212 high.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 32, paddingTop: 16, paddingBottom: 32 },
  drawing: { aspectRatio: 328 / 212 },
  title: { fontSize: 20, fontWeight: '700', textAlign: 'center', marginTop: 24 },
  description: { fontSize: 14, fontWeight: '500', textAlign: 'center', marginTop: 12 },
});

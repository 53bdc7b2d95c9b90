/*
 * Shows a bottom sheet that explains a missing permission and offers a button to the app's
 * settings. It is mounted once and opened from elsewhere: `useSheetReference` connects the shared
 * `cameraAccessBottomSheetRef` with open and close functions, which pass the call on to the
 * sheet's own handle. The drawing is scaled to the frame's width.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { openAppSettings } from '@/platform/openAppSettings';
import { KButton } from '@/ui/buttons/KButton';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { cameraAccessBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useSheetReference } from '@/ui/sheets/useSheetReference';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { useFrameSize } from '@/ui/useFrameSize';
import { CameraAccessIcon } from './CameraAccessIcon';

/**
 * The drawing's full size. Both sides are multiplied by the same scale, which keeps its
 * proportions.
 */
const DRAWING = { width: 363, height: 233 };
/**
 * Used for the sheet's side padding and for the width left to the drawing; the two must agree or
 * the drawing no longer fits.
 */
const SIDE = 32;

/** Leads people who denied access to their photos or camera to the settings, where they can allow it. */
export function CameraAccessBottomSheet() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { width } = useFrameSize();
  // Null until the sheet is mounted, so opening or closing before that does nothing.
  const sheetRef = useRef<KBottomSheetHandle>(null);
  // The smaller of two limits: 0.9 below a width of 410, else 1, and what fits between the
  // paddings. At 375, (375 - 64) / 363 is about 0.86, so the fit decides; at 400 it would be about
  // 0.93, so 0.9 holds. Full size is reached from 427, which is 363 + 64.
  const scale = Math.min(width < 410 ? 0.9 : 1, (width - 2 * SIDE) / DRAWING.width);

  useSheetReference(cameraAccessBottomSheetRef, {
    open: () => sheetRef.current?.present(),
    close: () => sheetRef.current?.dismiss(),
  });

  return (
    <KBottomSheet ref={sheetRef} name="cameraAccessBottomSheet">
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <CameraAccessIcon width={DRAWING.width * scale} height={DRAWING.height * scale} style={styles.drawing} />
        <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
          {t('ask_access_title')}
        </TextWrapper>
        <TextWrapper color="text" style={styles.description}>
          {t('ask_access_description')}
        </TextWrapper>
        <KButton type="primary" size="medium" title={t('settings')} onPress={openAppSettings} style={styles.button} />
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { backgroundColor: colors.bgPrimary, paddingTop: 12, paddingHorizontal: SIDE, paddingBottom: 16 },
    drawing: { alignSelf: 'center' },
    title: { fontSize: 20, fontWeight: '700', marginTop: 27 },
    description: { fontSize: 14, fontWeight: '500', marginTop: 12 },
    button: { marginTop: 52, marginBottom: 36 },
  });

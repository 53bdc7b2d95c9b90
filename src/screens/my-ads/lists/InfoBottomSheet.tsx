/*
 * Shows a sheet with a picture, a title and a button, whose content is handed over at the moment
 * of opening. A parent holds the handle through `ref` and calls `open` or `close`; `open` stores
 * the content in state and then presents the sheet.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KButton } from '@/ui/buttons/KButton';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

/**
 * `onPress` has to close the sheet itself if it should go away; the button does nothing more than
 * call it.
 */
type Info = { image: ReactNode; title: string; buttonText: string; onPress: () => void };

export type InfoSheetHandle = { open: (info: Info) => void; close: () => void };

/** A short message with one button. */
export function InfoBottomSheet({ ref }: { ref: Ref<InfoSheetHandle> }) {
  const styles = useStyles(makeStyles);
  const sheet = useRef<KBottomSheetHandle>(null);
  // Undefined until the first `open`, hence the `info?.` below.
  const [info, setInfo] = useState<Info>();

  useImperativeHandle(ref, () => ({
    open: (next) => {
      // Replaces the earlier content entirely, so one sheet can serve different messages.
      setInfo(next);
      sheet.current?.present();
    },
    // Leaves `info` as it is, so the content doesn't vanish while the sheet is closing.
    close: () => sheet.current?.close(),
  }));

  return (
    <KBottomSheet ref={sheet} name="infoBottomSheet" handleStyle={styles.handle}>
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <View style={styles.image}>{info?.image}</View>
        <KText type="p-lg" accessibilityRole="header" style={styles.title}>
          {info?.title}
        </KText>
        <KButton type="secondary" onPress={() => info?.onPress()}>
          <KText type="p-md" style={styles.buttonText}>
            {info?.buttonText}
          </KText>
        </KButton>
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    handle: { marginBottom: 4 },
    content: { backgroundColor: colors.bgPrimary, paddingHorizontal: 32, paddingBottom: 42 },
    image: { alignItems: 'center', marginTop: 88 },
    title: { marginTop: 32, marginBottom: 77, color: colors.text100, textAlign: 'center' },
    buttonText: { color: colors.textBrand, textAlign: 'center' },
  });

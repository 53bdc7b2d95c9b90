/*
 * Edits a note in a bottom sheet that other code opens through the shared
 * `inputMessageBottomSheetRef`. The opener passes the starting `value`, `handleSave` and, if it
 * wants to follow the typing, `handleChange`. The text is kept here as a draft: opening fills it,
 * typing updates and reports it, and the two buttons close the sheet before they report the
 * outcome.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KButton } from '@/ui/buttons/KButton';
import { KInput } from '@/ui/fields/KInput';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { inputMessageBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

/** Asks for a private note on something saved, and passes it to `handleSave`. */
export function InputMessageBottomSheet() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { top } = useSafeAreaInsets();
  const [note, setNote] = useState('');
  // Each opening overwrites the draft, so text from an earlier one doesn't return; without a
  // `value` it starts empty.
  const { sheetRef, args, close } = useFilledSheet(inputMessageBottomSheetRef, {
    onOpen: ({ value = '' }) => setNote(value),
  });

  const write = (text: string) => {
    setNote(text);
    args?.handleChange?.(text);
  };

  const leave = () => {
    Keyboard.dismiss();
    close();
  };

  // `handleChange` without a text tells the opener that the draft was dropped, which differs from
  // the empty string it gets when the field is cleared. `handleSave` isn't called.
  const cancel = () => {
    leave();
    args?.handleChange?.();
  };

  // The note is passed as it stands, even if empty or unchanged. `args` belongs to this render, so
  // the handler is still at hand after the sheet was told to close.
  const save = () => {
    leave();
    args?.handleSave(note);
  };

  // With a starting value of `a`, typing `ab` turns off closing by a downward drag, and deleting
  // the `b` turns it on again.
  return (
    <KBottomSheet
      ref={sheetRef}
      name="inputMessageBottomSheet"
      topInset={top}
      handleColor="text400"
      // A tap beside the sheet is often meant for the keyboard: it must not take an unsaved note.
      enablePanDownToClose={note === (args?.value ?? '')}
    >
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <KText type="h-xl" accessibilityRole="header" style={styles.title}>
          {t('add_note')}
        </KText>
        <KInput
          type="textarea"
          isBottomSheetInput
          placeholder={t('add_note_placeholder')}
          value={note}
          onChangeText={write}
        />
        <View style={styles.buttons}>
          <KButton fullWidth type="secondary" title={t('save')} onPress={save} />
          <KButton fullWidth type="tertiary" title={t('cancel')} onPress={cancel} />
        </View>
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: {
      paddingHorizontal: 20,
      paddingBottom: Platform.OS === 'ios' ? 32 : 16,
      backgroundColor: colors.bgPrimary,
    },
    title: { color: colors.text100, marginBottom: 12 },
    buttons: { gap: 12, marginTop: 28 },
  });

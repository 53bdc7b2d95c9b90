/*
 * Shows a sheet with a title and one text field. The draft lives in local state, and `selectFct`
 * gets it when the sheet is confirmed or the field sends.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { OverlayTextInput } from '@/store/overlaySlice';
import { KInput } from '@/ui/fields/KInput';
import { InputSheet } from './InputSheet';

export function TextInputOverlay({ title, value, selectFct, cancelFct }: OverlayTextInput & { cancelFct: () => void }) {
  const { t } = useTranslation();
  // `value` only seeds the draft: a new prop doesn't replace it while the component stays mounted.
  const [text, setText] = useState(value);

  const save = () => selectFct(text);

  return (
    <InputSheet title={title} confirmLabel={t('save')} onConfirm={save} onCancel={cancelFct} buttonFontSize={14}>
      <KInput value={text} onChangeText={setText} onSend={save} enableClear={false} inputStyle={styles.input} />
    </InputSheet>
  );
}

const styles = StyleSheet.create({
  input: { marginHorizontal: 10, marginVertical: 20, paddingLeft: 10, borderRadius: 12 },
});

import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { OverlayTextInput } from '@/store/overlaySlice';
import { KInput } from '@/ui/fields/KInput';
import { InputSheet } from './InputSheet';

export function TextInputOverlay({ title, value, selectFct, cancelFct }: OverlayTextInput & { cancelFct: () => void }) {
  const { t } = useTranslation();
  const [text, setText] = useState(value);

  return (
    <InputSheet
      title={title}
      confirmLabel={t('save')}
      onConfirm={() => selectFct(text)}
      onCancel={cancelFct}
      buttonFontSize={14}
    >
      <KInput value={text} onChangeText={setText} enableClear={false} inputStyle={styles.input} />
    </InputSheet>
  );
}

const styles = StyleSheet.create({
  input: { marginHorizontal: 10, marginVertical: 20, paddingLeft: 10, borderRadius: 12 },
});

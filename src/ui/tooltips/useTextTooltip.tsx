import { useEffect, useId, useRef } from 'react';
import { StyleSheet, type View } from 'react-native';
import { SpokenText } from '../text/SpokenText';
import { useAppTheme } from '../theme/useAppTheme';
import { useTooltip } from './useTooltip';

/** A text that explains an icon: give the icon's button `anchor` as its `ref`, and `toggle` as its `onPress`. */
export function useTextTooltip(text: string) {
  const id = useId();
  const anchor = useRef<View>(null);
  const { colors } = useAppTheme();
  const { register, toggle } = useTooltip();
  const color = colors.textButton;

  useEffect(() => {
    const content = (
      <SpokenText type="p-xxs" style={[styles.text, { color }]}>
        {text}
      </SpokenText>
    );
    const { remove } = register(anchor, id, { placement: 'top', content });
    return remove;
  }, [register, id, text, color]);

  return { anchor, toggle: () => toggle(id) };
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });

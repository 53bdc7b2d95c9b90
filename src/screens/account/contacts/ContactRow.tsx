/*
 * Draws one pressable line of a contact list: an optional flag, the text, and something at the
 * right-hand end. The caller decides what a press does; the row itself keeps no state. An action
 * differs from a contact only in the colour of its text.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { ChevronRightIcon } from '@/ui/icons/ChevronRightIcon';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type ContactRowProps = {
  text: string;
  /** The flag, as an emoji. */
  flag?: string;
  /** Adds a contact instead of showing one. */
  isAction?: boolean;
  /** In place of the chevron; null leaves it out. */
  right?: ReactNode;
  onPress: () => void;
};

export function ContactRow({ text, flag, isAction, right, onPress }: ContactRowProps) {
  const { colors } = useAppTheme();

  // `!!flag` turns an empty string into false, since React Native can't draw bare strings outside
  // a Text.
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.row}>
      {!!flag && <Text style={styles.flag}>{flag}</Text>}
      <KText type="p-lg" style={[styles.text, { color: isAction ? colors.textBrand : colors.text100 }]}>
        {text}
      </KText>
      {right === undefined ? <ChevronRightIcon fill={colors.border200} /> : right}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 20, paddingVertical: 14 },
  flag: { fontSize: 22, marginRight: 4 },
  text: { flex: 1, fontSize: 16, fontWeight: '500' },
});

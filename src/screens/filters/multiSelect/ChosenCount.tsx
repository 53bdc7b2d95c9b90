/*
 * Draws the dot and the number side by side without a wrapper, so the parent's row lays them out.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { KText, type KTextType } from '@/ui/text/KText';

type ChosenCountProps = { count: number; type: KTextType; style?: StyleProp<TextStyle> };

/** The number of chosen options, after a label and a dot. Nothing for 0. */
export function ChosenCount({ count, type, style }: ChosenCountProps) {
  if (!count) return null;
  // The style may be nested or absent; flattening it finds the text's colour for the dot.
  const { color } = StyleSheet.flatten(style) ?? {};
  return (
    <>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <KText type={type} style={style}>
        {count}
      </KText>
    </>
  );
}

const styles = StyleSheet.create({ dot: { width: 2, height: 2, borderRadius: 1, marginHorizontal: 6 } });

import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { KText, type KTextType } from '@/ui/text/KText';

type ChosenCountProps = { count: number; type: KTextType; style?: StyleProp<TextStyle> };

/** Stands after a label: a dot, then how many are chosen there. Nothing for none. */
export function ChosenCount({ count, type, style }: ChosenCountProps) {
  if (!count) return null;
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

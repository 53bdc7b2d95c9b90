import { useState } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';

/** How many lines a text takes in a style. Render `measure`, an invisible copy of the text, to get the count. */
export function useTextLineCount(text: string | undefined, textStyle: StyleProp<TextStyle>) {
  const [lineCount, setLineCount] = useState(1);

  const measure = !!text && (
    <Text
      aria-hidden
      onTextLayout={({ nativeEvent }) => setLineCount(nativeEvent.lines.length)}
      style={[textStyle, styles.unseen]}
    >
      {text}
    </Text>
  );

  return { lineCount, measure };
}

const styles = StyleSheet.create({ unseen: { position: 'absolute', opacity: 0, pointerEvents: 'none' } });

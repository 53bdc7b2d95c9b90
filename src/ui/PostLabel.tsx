/*
 * Draws a post's label as a coloured chip with an optional icon before the text. Colours, size and
 * icon come from `data`, while `type` only makes the chip taller for a promotion.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { PostLabelData } from '@/api/endpoints/PostLabelData';
import { KText } from './text/KText';

type PostLabelProps = { data: PostLabelData; type?: 'promotion' };

export function PostLabel({ data, type }: PostLabelProps) {
  // `size` picks two styles, the box under its own name and the font under that name plus "Text",
  // so a new size needs both entries.
  const { text, color, bg, icon, size, isDisabled, noMargin } = data;

  return (
    <View
      style={[
        styles.chip,
        type === 'promotion' && styles.promotion,
        size && styles[size],
        { backgroundColor: bg, opacity: isDisabled ? 0.3 : 1 },
      ]}
    >
      {!!icon && <Image source={{ uri: icon }} style={styles.icon} />}
      <KText
        type="p-xxs"
        style={[
          styles.text,
          size && styles[`${size}Text`],
          { color, paddingRight: icon && !noMargin ? spaceAfter(text) : 0 },
        ]}
      >
        {text}
      </KText>
    </View>
  );
}

/**
 * Extra room after the text, used only beside an icon and without `noMargin`: 5 characters give 0,
 * 6 to 15 give 6, and 16 give 12.
 */
function spaceAfter({ length }: string) {
  if (length > 15) return 12;
  return length > 5 ? 6 : 0;
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 4,
    maxWidth: '95%',
    minHeight: 24,
    marginRight: 6,
    marginVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 6,
    overflow: 'hidden',
  },
  promotion: { minHeight: 32 },
  large: { paddingHorizontal: 9, paddingVertical: 7 },
  veryLarge: { paddingHorizontal: 10, paddingVertical: 8 },
  icon: { width: 16, height: 16 },
  text: { flexGrow: 1, flexShrink: 1 },
  largeText: { fontSize: 14 },
  veryLargeText: { fontSize: 16 },
});

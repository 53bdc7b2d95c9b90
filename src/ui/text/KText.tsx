/*
 * Combines a named type size with the caller's style and passes the children through `joinWords`
 * before drawing them.
 */
import { StyleSheet, Text, type TextProps } from 'react-native';
import { getEmptyHeight } from './getEmptyHeight';
import { joinWords } from './joinWords';

/**
 * Follows the keys of the table below, so a new entry there is at once a valid `type`.
 */
export type KTextType = keyof typeof types;

export type KTextProps = TextProps & { type?: KTextType };

/** Text in one of the app's type sizes. It has no colour of its own: give one in `style`. */
export function KText({ type, style, children, ...props }: KTextProps) {
  // Later styles win: `style` overrides the type size, and the height for empty text comes last.
  // Only the given keys change, so 'p-md' with a `fontSize` of 20 keeps its line height of 24
  // unless `style` sets that too. Without a `type`, the font also has to come from `style`.
  return (
    <Text {...props} style={[type && types[type], style, getEmptyHeight(children)]}>
      {joinWords(children)}
    </Text>
  );
}

/**
 * Most entries name the medium family and differ by `fontWeight`. In the browser this still gives
 * real heavier fonts, because `fonts.web.ts` registers them under the lighter families: weight 600
 * in 'Kelvo-Medium' uses the semi-bold file. A family without those extra faces would leave the
 * browser to imitate the weight.
 */
const types = StyleSheet.create({
  'h-xs': { fontSize: 13, lineHeight: 20, fontWeight: '600', fontFamily: 'Kelvo-SemiBold' },
  'h-sm': { fontSize: 14, lineHeight: 20, fontWeight: '600', fontFamily: 'Kelvo-Medium' },
  'h-md': { fontSize: 15, lineHeight: 24, fontWeight: '600', fontFamily: 'Kelvo-Medium' },
  'h-lg': { fontSize: 17, lineHeight: 28, fontWeight: '600', fontFamily: 'Kelvo-Medium' },
  'h-xl': { fontSize: 20, lineHeight: 32, fontWeight: '600', fontFamily: 'Kelvo-Medium' },
  'h-2xl': { fontSize: 22, lineHeight: 32, fontWeight: '600', fontFamily: 'Kelvo-Medium' },
  'h-3xl': { fontSize: 26, lineHeight: 36, fontWeight: '600', fontFamily: 'Kelvo-Medium' },
  'h-tiny': { fontSize: 10, lineHeight: 14, fontWeight: '600', fontFamily: 'Kelvo-Medium' },
  'p-tiny': { fontSize: 10, lineHeight: 14, fontWeight: '400', fontFamily: 'Kelvo-Medium' },
  'p-xxs': { fontSize: 12, lineHeight: 16, fontWeight: '500', fontFamily: 'Kelvo-Medium' },
  'p-xs': { fontSize: 13, lineHeight: 20, fontWeight: '500', fontFamily: 'Kelvo-Medium' },
  'p-sm': { fontSize: 14, lineHeight: 20, fontWeight: '500', fontFamily: 'Kelvo-Medium' },
  'p-md': { fontSize: 15, lineHeight: 24, fontWeight: '500', fontFamily: 'Kelvo-Medium' },
  'p-lg': { fontSize: 17, lineHeight: 28, fontWeight: '500', fontFamily: 'Kelvo-Medium' },
  'p-xl': { fontSize: 20, lineHeight: 32, fontWeight: '500', fontFamily: 'Kelvo-Medium' },
  'p-2xl': { fontSize: 26, lineHeight: 36, fontWeight: '500', fontFamily: 'Kelvo-Medium' },
  'display-lg': { fontSize: 16, lineHeight: 28, fontWeight: '700', fontFamily: 'Kelvo-Medium' },
  'display-xl': { fontSize: 20, lineHeight: 32, fontWeight: '700', fontFamily: 'Kelvo-Medium' },
  'display-2xl': { fontSize: 26, lineHeight: 36, fontWeight: '700', fontFamily: 'Kelvo-Medium' },
  'display-3xl': { fontSize: 32, lineHeight: 40, fontWeight: '700', fontFamily: 'Kelvo-Medium' },
});

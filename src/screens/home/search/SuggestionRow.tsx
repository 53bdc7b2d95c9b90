/*
 * Turns an autocomplete entry into a heading, a pressable row or nothing, depending on its type.
 * Titles become headings without a press. The types in `pressable` share one layout: a picture if
 * there is one, the text, and a smaller second line.
 */
import { StyleSheet, View } from 'react-native';
import type { SearchEntry } from '@/api/endpoints/SearchEntry';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { SUGGESTION } from './getSuggestedSearch';

/**
 * Typed as plain numbers so that `includes` accepts whatever type the server sends. Titles are
 * missing because they are drawn before this list is consulted.
 */
const pressable: number[] = [
  SUGGESTION.QUERY,
  SUGGESTION.USER,
  SUGGESTION.CATEGORY,
  SUGGESTION.BRAND,
  SUGGESTION.SUB_TYPE,
];

/** One suggestion from the server; unknown types aren't shown. */
export function SuggestionRow({ entry, onPress }: { entry: SearchEntry; onPress: () => void }) {
  const { colors } = useAppTheme();
  const { type = SUGGESTION.QUERY, label, value, sub, img, m_img } = entry;
  // Looks at `entry.type` because `type` already has its default: an entry with neither a type nor
  // an `img` draws nothing.
  if (!img && entry.type === undefined) return null;

  const text = label || value;
  if (type === SUGGESTION.TITLE) {
    return (
      <TextWrapper color="text" accessibilityRole="header" style={styles.title}>
        {text}
      </TextWrapper>
    );
  }
  if (!pressable.includes(type)) return null;

  // Sellers show `img`, or `m_img` if that is empty; the others use just `m_img`. That one is
  // tinted in the text colour, which would turn a photo into a flat shape, so faces are drawn
  // untinted.
  const picture = type === SUGGESTION.USER ? img || m_img : m_img;
  return (
    <CAction onPress={onPress} style={styles.row}>
      {!!picture &&
        (type === SUGGESTION.USER ? (
          <CachedImage source={{ uri: picture }} style={styles.face} />
        ) : (
          <CachedImage source={{ uri: picture }} tintColor={colors.text100} style={styles.icon} />
        ))}
      <View style={styles.text}>
        <TextWrapper color="text" style={{ fontSize: 16 }}>
          {text}
        </TextWrapper>
        {!!sub && (
          <TextWrapper color="light" style={{ fontSize: 14 }}>
            {sub}
          </TextWrapper>
        )}
      </View>
    </CAction>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 12, marginBottom: 4, marginHorizontal: 20, fontSize: 14, fontWeight: '700' },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8, marginHorizontal: 20 },
  face: { width: 26, height: 26, marginRight: 8, borderRadius: 6 },
  icon: { width: 18, height: 18, marginRight: 8 },
  text: { flex: 1 },
});

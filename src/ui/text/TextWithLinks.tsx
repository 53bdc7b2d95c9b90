import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { openLink } from '@/platform/openAddress';
import { splitLinks } from './splitLinks';

type TextWithLinksProps = { text: string; style?: StyleProp<TextStyle> };

/** Text whose web addresses can be pressed. */
export const TextWithLinks = ({ text, style }: TextWithLinksProps) => (
  <Text selectable={false} style={[styles.text, style]}>
    {splitLinks(text).map((part, i) =>
      part.kind === 'url' ? (
        <Text key={i} accessibilityRole="link" style={styles.link} onPress={() => openLink(withScheme(part.text))}>
          {part.text}
        </Text>
      ) : (
        part.text
      ),
    )}
  </Text>
);

const withScheme = (link: string) => (/^https?:\/\//i.test(link) ? link : `https://${link}`);

const styles = StyleSheet.create({
  text: { fontFamily: 'Kelvo-Medium', fontSize: 14, lineHeight: 20 },
  link: { textDecorationLine: 'underline' },
});

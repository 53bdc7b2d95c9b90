/*
 * Splits a text into parts and draws those that yield an address as pressable nested texts, the
 * rest as plain strings. Being nested, links wrap with the sentence around them.
 */
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { openLink } from '@/platform/openAddress';
import { splitLinks, type TextPart } from './splitLinks';

type TextWithLinksProps = {
  text: string;
  style?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  /** E-mail addresses can be pressed, too. */
  withEmails?: boolean;
  selectable?: boolean;
  /** Put in front of web addresses that have no scheme. */
  scheme?: 'https' | 'http';
};

/** Text whose web addresses can be pressed. */
export function TextWithLinks({
  text,
  style,
  linkStyle = styles.link,
  withEmails,
  selectable = false,
  scheme = 'https',
}: TextWithLinksProps) {
  // Gives a falsy value for a part that stays plain, which includes e-mail addresses unless
  // `withEmails` is set.
  const getAddress = ({ kind, text: link }: TextPart) => {
    if (kind === 'email') return withEmails && `mailto:${link}`;
    return kind === 'url' && (/^https?:\/\//i.test(link) ? link : `${scheme}://${link}`);
  };

  // With the text as key, a changed text mounts a new element instead of updating the old one.
  return (
    <Text key={text} selectable={selectable} style={[styles.text, style]}>
      {splitLinks(text).map((part, i) => {
        const address = getAddress(part);
        return address ? (
          <Text key={i} accessibilityRole="link" style={linkStyle} onPress={() => openLink(address)}>
            {part.text}
          </Text>
        ) : (
          part.text
        );
      })}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { fontFamily: 'Kelvo-Medium', fontSize: 14, lineHeight: 20 },
  link: { textDecorationLine: 'underline' },
});

/*
 * Draws the text of a help page. `readHelpMarkup` cuts the text into typed blocks, and `Block`
 * turns each of them into native views, with a layout for each type. An empty or missing text
 * draws nothing. The blocks hold no state of their own, so their position is enough as a key.
 */
import { StyleSheet, View } from 'react-native';
import Warning from '@/img/alert_warn.svg';
import { settings } from '@/settings';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { BorderElement } from '@/ui/BorderElement';
import { type HelpBlock, readHelpMarkup } from './helpMarkup';

/** The text of a help page, in the site's own small markup. */
export const HelpBodyComponent = ({ body }: { body?: string | null }) =>
  body ? readHelpMarkup(body).map((block, position) => <Block key={position} {...block} />) : null;

/**
 * Takes the whole block as its props instead of unpacking it: testing `type` then tells TypeScript
 * which other fields exist.
 */
function Block(block: HelpBlock) {
  switch (block.type) {
    // The mark stands beside the text as an element of its own, so the further lines of a long
    // text align with its first line and don't run under the mark.
    case 'marked':
      return (
        <View style={[styles.marked, block.isIndented && styles.indented]}>
          <TextWrapper color="text" style={styles.text}>
            {block.mark}
          </TextWrapper>
          <TextWrapper color="text" style={[styles.text, styles.markedText]}>
            {block.text}
          </TextWrapper>
        </View>
      );
    case 'heading':
      return (
        <TextWrapper accessibilityRole="header" color="text" style={styles.heading}>
          {block.text}
        </TextWrapper>
      );
    case 'warning':
      return (
        <BorderElement style={styles.warning}>
          <Warning width={32} height={32} />
          <TextWrapper color="text" style={[styles.text, styles.beside]}>
            {block.text}
          </TextWrapper>
        </BorderElement>
      );
    case 'image':
    case 'icon': {
      const { name, width, height } = block.picture;
      // Each part of the name is encoded by itself, which keeps the slashes as separators: 'a
      // b/c.png' becomes 'a%20b/c.png', whereas encoding it whole would give 'a%20b%2Fc.png'.
      const uri = settings.helpPicturesUrl + name.split('/').map(encodeURIComponent).join('/');
      // Both kinds take their size from the block and differ only in their margins.
      return (
        <View style={styles.captioned}>
          <CachedImage
            source={{ uri }}
            style={[{ width, height }, block.type === 'image' ? styles.image : styles.icon]}
          />
          <TextWrapper color="text" style={[styles.text, styles.beside]}>
            {block.caption}
          </TextWrapper>
        </View>
      );
    }
    // Only paragraphs are left by now.
    default:
      return (
        <TextWrapper color="text" style={[styles.text, styles.paragraph]}>
          {block.text}
        </TextWrapper>
      );
  }
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 26 },
  paragraph: { marginVertical: 10 },
  heading: { marginTop: 20, marginBottom: 2, fontSize: 20, lineHeight: 28, fontWeight: '400' },
  marked: { flexDirection: 'row', marginVertical: 6 },
  indented: { marginLeft: 20 },
  markedText: { flex: 1, marginLeft: 10, marginBottom: 5 },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginVertical: 6,
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  beside: { flex: 1 },
  captioned: { flexDirection: 'row', marginVertical: 10, paddingRight: 20 },
  image: { marginTop: 6, marginHorizontal: 10 },
  icon: { marginTop: 7, marginRight: 10 },
});

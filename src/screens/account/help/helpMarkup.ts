/**
 * Reads the markup of a help page into typed blocks, at most one for each line. Tabs and carriage
 * returns are removed first; then the first rule that fits decides the type, and a line that fits
 * none is a paragraph. Pictures also receive the raw line two places further down as their
 * caption.
 */
type Picture = { name: string; width: number; height: number };

export type HelpBlock =
  | { type: 'marked'; mark: string; text: string; isIndented?: boolean }
  | { type: 'heading' | 'warning' | 'paragraph'; text: string }
  | { type: 'image' | 'icon'; picture: Picture; caption: string };

const ICON_SIZE = 32;

/**
 * `||` replaces 0 and NaN alike, so a missing, zero or unreadable size becomes 100.
 */
const readSize = (field = '') => parseInt(field, 10) || 100;

/** Finds each line's type by its first characters. Lines shorter than two characters draw nothing. */
export const readHelpMarkup = (body: string): HelpBlock[] =>
  body.split('\n').flatMap((raw, index, lines) => {
    const line = raw.replace(/[\t\r]/g, '');
    // Near the end of the text there is no second line after this one, and the caption is empty.
    return line.length < 2 ? [] : readLine(line, lines[index + 2] ?? '');
  });

/**
 * The order of the rules counts: the dot in second place is tested first, so '#. a' keeps '#.' as
 * its mark instead of getting a bullet.
 */
function readLine(line: string, caption: string): HelpBlock {
  if (line[1] === '.') return { type: 'marked', mark: line.slice(0, 2), text: line.slice(3) };
  if (line.startsWith('=')) {
    // '=Phone: any hour' gives the label 'Phone:', six characters long. Slicing at 8 then skips
    // the equals sign, the label and the space, which leaves 'any hour'.
    const [label] = line.slice(1).split(' ', 1);
    return { type: 'marked', mark: label, text: line.slice(label.length + 2), isIndented: true };
  }
  if (line.startsWith('#')) return { type: 'marked', mark: '•', text: line.slice(1), isIndented: true };
  if (line.startsWith('*')) return { type: 'heading', text: line.slice(1) };
  if (line.startsWith('(!)')) return { type: 'warning', text: line.slice(4) };
  if (line.startsWith('@image')) {
    const [name, width, height] = line.slice(7).split(' ');
    return { type: 'image', picture: { name, width: readSize(width), height: readSize(height) }, caption };
  }
  if (line.startsWith('@icon'))
    return { type: 'icon', picture: { name: line.slice(6), width: ICON_SIZE, height: ICON_SIZE }, caption };
  return { type: 'paragraph', text: line };
}

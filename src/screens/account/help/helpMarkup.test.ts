/*
 * Pins down how the markup reader treats single lines and one longer text, odd input such as
 * missing sizes and stray tabs included. The table pairs a line with the one block expected for
 * it; the last test covers what depends on neighbouring lines.
 */
import { readHelpMarkup } from './helpMarkup';

// A width of 0 falls back to 100, and '50px' is read as 50. Two spaces in a row leave an empty
// width, so 200 becomes the height.
test.each([
  ['1. Open it', { type: 'marked', mark: '1.', text: 'Open it' }],
  // The rule for `#` would match, too: the first match counts.
  ['#. a', { type: 'marked', mark: '#.', text: 'a' }],
  ['10. Ten', { type: 'paragraph', text: '10. Ten' }],
  ['=Phone: any hour', { type: 'marked', mark: 'Phone:', text: 'any hour', isIndented: true }],
  ['=Phone', { type: 'marked', mark: 'Phone', text: '', isIndented: true }],
  ['#\tpoint\r', { type: 'marked', mark: '•', text: 'point', isIndented: true }],
  ['*Title', { type: 'heading', text: 'Title' }],
  ['(!) Beware', { type: 'warning', text: 'Beware' }],
  ['(!)Beware', { type: 'warning', text: 'eware' }],
  ['@image a.png', { type: 'image', picture: { name: 'a.png', width: 100, height: 100 }, caption: '' }],
  ['@image a.png 0 50px', { type: 'image', picture: { name: 'a.png', width: 100, height: 50 }, caption: '' }],
  ['@image a.png  200', { type: 'image', picture: { name: 'a.png', width: 100, height: 200 }, caption: '' }],
  ['@icon b.png', { type: 'icon', picture: { name: 'b.png', width: 32, height: 32 }, caption: '' }],
])('%j is drawn as %j', (line, block) => expect(readHelpMarkup(line)).toEqual([block]));

// The tab disappears from the drawn line but stays in the caption, which is taken from the raw
// text. '\ta' counts as short because its length is measured without the tab.
test('short lines draw nothing; a picture’s caption is the second line after it, which is also drawn itself', () => {
  expect(readHelpMarkup('@icon b.png\n\n#See\tthis\n\ta\nb')).toEqual([
    { type: 'icon', picture: { name: 'b.png', width: 32, height: 32 }, caption: '#See\tthis' },
    { type: 'marked', mark: '•', text: 'Seethis', isIndented: true },
  ]);
});

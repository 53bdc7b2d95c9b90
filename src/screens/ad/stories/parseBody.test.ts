/*
 * Pins down how rows are trimmed, marked and numbered.
 */
import { parseBody } from './parseBody';

test('each line of an article is a block of its kind; a single line is left as it is', () => {
  // In '[image,3]' the text before the comma has no character at index 6, so the number is empty.
  expect(parseBody('\n* Title\r\n  ^Subtitle\n[image2], wide\n[image,3]\n\nText * here\n')).toEqual([
    { type: 'title', text: ' Title' },
    { type: 'subtitle', text: 'Subtitle' },
    { type: 'picture', number: '2' },
    { type: 'picture', number: '' },
    { type: 'paragraph', text: '' },
    { type: 'paragraph', text: 'Text * here' },
  ]);
  expect(parseBody(' *Not a title ')).toEqual([{ type: 'plain', text: ' *Not a title ' }]);
});

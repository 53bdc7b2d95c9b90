/*
 * Checks the two steps that decide what a form shows: first which sections an ad type leaves, then
 * which attributes of a section get a row of their own.
 */
import type { ItemAddAttribute } from '@/api/endpoints/ItemAddInfo';
import { sectionKeysOf, shownAttributes } from './formLayout';

const info = { _sectionOrder: ['fsec_1', '_x', 'type', 'attr1', 'attrPrice', 'idcarcompat'] };

// Keys are matched by part: "attr" removes both `attr1` and `attrPrice`, and "carcompat" removes
// `idcarcompat`. The type "4" is a string here because ids are compared as numbers.
test.each([
  [undefined, ['fsec_1', 'attr1', 'attrPrice', 'idcarcompat']],
  [1, ['fsec_1']],
  ['4', ['fsec_1', 'attr1', 'idcarcompat']],
])('the sections for an ad of type %s', (type, keys) => expect(sectionKeysOf(info, type)).toEqual(keys));

test.each<[string, Partial<ItemAddAttribute>, object, boolean]>([
  ['the currency, which is part of the price row', { name: 'currency' }, {}, false],
  ['a code, while a new ad has no status', { name: 'code' }, {}, false],
  ['a code, while an edited ad has no status', { name: 'code' }, { isEdit: true }, true],
  ['a code for status 1', { name: 'code' }, { status: ['New', 1] }, true],
  ['a code for another status', { name: 'code' }, { isEdit: true, status: ['Old', 2] }, false],
  ['a code for a short ad', { name: 'code' }, { type: 1, status: ['New', 1] }, false],
  ['a title that the server makes', { name: 'title' }, { info: { _options: { autoTitle: 1 } } }, false],
  ['the title of a short ad', { name: 'title' }, { info: { _options: { autoTitle: 1 } }, type: 1 }, true],
  ['hidden for this type', { hideTypeValue: 3 }, { type: 3 }, false],
  ['hidden for another type', { hideTypeValue: 3 }, { type: 2 }, true],
  ['hidden for this status', { hideStatusValue: 2 }, { status: ['Old', 2] }, false],
  ['hidden for a status, while there is none', { hideStatusValue: 2 }, {}, true],
])('%s', (_, attribute, circumstances, isShown) => {
  // Each case overrides only what it is about. The name comes from the attribute, not from the key
  // `x`, so a case can turn this plain text row into a currency, code or title.
  const section = { x: { name: 'x', type: 'text', ...attribute } };
  const shown = shownAttributes(section, { info: {}, isEdit: false, status: undefined, ...circumstances });
  expect(shown).toHaveLength(isShown ? 1 : 0);
});

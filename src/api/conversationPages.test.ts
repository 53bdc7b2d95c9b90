/*
 * Checks how a fetched page of conversations joins the held list, with each letter standing for
 * one conversation's sid.
 */
import { mergeConversations } from './conversationPages';

/**
 * Ids are just positions, so "a" has 0 in "abc" but 1 in "da": only the sid can match rows.
 */
const rows = (sids: string) => [...sids].map((sid, id) => ({ id, sid }));

test.each([
  ['a refresh with more to come keeps the older ones', 'abc', 'da', false, 1, 'dabc'],
  ['a refresh that is the last page keeps nothing else', 'abc', 'da', true, 1, 'da'],
  ['a refresh that is empty empties the list', 'abc', '', false, 1, ''],
  ['a later page has an entry of its own', 'abc', 'cde', false, 2, 'cde'],
])('%s', (_, held, fresh, isLastPage, pg, result) => {
  const merged = mergeConversations({ list: rows(held) }, { list: rows(fresh), isLastPage }, { arg: { pg } });
  expect(merged.list?.map(({ sid }) => sid).join('')).toBe(result);
  expect(merged.isLastPage).toBe(isLastPage);
});

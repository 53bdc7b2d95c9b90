/*
 * Runs adForm on a stored flat ad with a stubbed call whose language is Russian.
 */
import { categoryById } from '../catalogue/categories';
import type { Call } from '../common/call';
import { createState } from '../seed/createState';
import { adForm } from './adForm';

test('the form of an ad shows the street in the language of the owner, not in the one it was typed in', () => {
  // Index 1 of a list of texts is the Russian one; a lone string has none and stays as it is.
  const call = { query: {}, state: createState(), say: (texts) => [texts].flat()[1] ?? texts } as Partial<Call> as Call;
  const form = adForm(call, categoryById.get(211), {
    values: { 'address[]': ['0', 'Komitas Avenue', '21'] },
    photos: [],
  });
  expect(form).toMatchObject({ fsec_1: { address: { value: ['0', 'проспект Комитаса', '21'] } } });
});

import { categoryById } from '../catalogue/categories';
import type { Call } from '../common/call';
import { createState } from '../seed/createState';
import { adForm } from './adForm';

test('an ad is edited in the language of its owner, whatever it was written in', () => {
  const call = { query: {}, state: createState(), say: (texts) => [texts].flat()[1] ?? texts } as Partial<Call> as Call;
  const form = adForm(call, categoryById.get(211), {
    values: { 'address[]': ['0', 'Komitas Avenue', '21'] },
    photos: [],
  });
  expect(form).toMatchObject({ fsec_1: { address: { value: ['0', 'проспект Комитаса', '21'] } } });
});

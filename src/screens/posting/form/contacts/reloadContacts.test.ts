/*
 * Checks which contacts stay ticked when `reloadContacts` reads the form's definition again. Each
 * test opens a form from a small definition, starts a reload and resolves the mocked request
 * itself, so it decides when and in which order the answers come. `readingContacts` in the form
 * state is the promise to wait for.
 */
import type { ItemAddAttribute, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { postingApi } from '@/api/endpoints/posting';
import { AdTypeEnum } from '@/common/enums';
import { createAdForm } from '../createAdForm';
import { openDefinition } from '../openDefinition';
import { reloadContacts } from './reloadContacts';

const rowOf = (keys: string[], value: unknown): ItemAddAttribute => ({
  name: 'phones',
  type: 'contacts',
  multivalue: 1,
  data: Object.fromEntries(keys.map((key) => [key, { type: 0, value: `077 ${key}` }])),
  value,
});
/**
 * Has the same name as the contacts row but another type. `withContacts` therefore looks for the
 * name in both definitions and replaces the row by it.
 */
const noNumber: ItemAddAttribute = { name: 'phones', type: 'hidden', value: 'all' };
const title: ItemAddAttribute = { name: 'title', type: 'text' };
const describe = (phones?: ItemAddAttribute): ItemAddInfo => ({
  _sectionOrder: ['about'],
  about: { title, ...(phones && { phones }) },
});

function openForm(row?: ItemAddAttribute, step = {}) {
  const form = createAdForm({ categoryId: 12, ...step });
  openDefinition(form, describe(row));
  // An entry in another row, which a reload must leave alone.
  form.setValues({ title: 'Bicycle' });
  return form;
}

/** Mocks the requests; the test answers each one itself. */
function answerByHand() {
  const replies: ((answer: { data?: unknown; error?: unknown }) => void)[] = [];
  // The outer function stands for `initiate`, the inner one for the thunk it returns, whose
  // promise stays open until the test calls the matching entry of `replies`.
  const ask = () => () => new Promise((resolve) => replies.push(resolve));
  jest.spyOn(postingApi.endpoints.getItemAddInfo, 'initiate').mockImplementation(ask as never);
  return replies;
}

afterEach(() => jest.restoreAllMocks());

// The columns are the name, the row that the form opens with, the server's answer and the ticks
// expected. In the second case, contact 1 is gone and nothing ticked is left, so the proposed 3 is
// taken; in the fourth, nothing was ticked, so 2 isn't either.
test.each<[string, ItemAddAttribute | undefined, object, unknown]>([
  ['one more', rowOf(['1'], ['1']), describe(rowOf(['1', '2'], ['2'])), ['1']],
  ['another one', rowOf(['1'], ['1']), describe(rowOf(['2', '3'], ['3'])), ['3']],
  ['one of two less', rowOf(['1', '2'], ['2', '1']), describe(rowOf(['1', '3'], ['3'])), ['1']],
  ['another one, though none is to be shown', rowOf(['1'], null), describe(rowOf(['2'], ['2'])), []],
  ['none any more', rowOf(['1'], ['1']), describe(noNumber), 'all'],
  ['the first one', noNumber, describe(rowOf(['1'], ['1'])), ['1']],
  ['a refusal', rowOf(['1'], ['1']), { error_msg: 'Closed until Monday' }, ['1']],
  ['no such row', undefined, describe(), undefined],
])('the contacts that an ad shows when there is %s', async (_, before, answer, expected) => {
  const replies = answerByHand();
  const form = openForm(before);
  reloadContacts(form);
  replies[0]({ data: answer });
  await form.get().readingContacts;
  expect(form.get().values).toEqual({ title: 'Bicycle', ...(before && { phones: expected }) });
  expect(form.get().readingContacts).toBeUndefined();
});

test('a late answer changes neither later ticks, nor an ad that the server has copied by then', async () => {
  const replies = answerByHand();
  const form = openForm(rowOf(['1', '2'], ['1']));
  reloadContacts(form);
  reloadContacts(form);
  // This promise belongs to the second reload, which is answered first.
  const { readingContacts } = form.get();
  form.setValues({ phones: ['2'] });
  replies[1]({ data: describe(rowOf(['2', '3'], ['3'])) });
  await readingContacts;
  // Taken over, this older answer would turn the tick on 2 into one on 1.
  replies[0]({ data: describe(rowOf(['1'], ['1'])) });
  // A timer runs after the pending promise callbacks, so the older answer has been handled by
  // then.
  await new Promise((resolve) => setTimeout(resolve));
  expect(form.get().values.phones).toEqual(['2']);

  reloadContacts(form);
  // With `dp`, this new ad counts as copied while the request is still open, so its answer is
  // ignored. The next reload isn't even sent: there are still three requests.
  form.change({ dp: 31 });
  replies[2]({ data: describe(rowOf(['4'], ['4'])) });
  await form.get().readingContacts;
  expect(form.get().values.phones).toEqual(['2']);
  reloadContacts(form);
  expect(replies).toHaveLength(3);

  // Even after a preview, the contacts of a posted ad reload, as its form isn't filled from the server's copy. If the
  // request fails, they stay.
  const edited = openForm(rowOf(['1'], ['1']), { editId: 5, mode: AdTypeEnum.ACTIVE });
  edited.change({ dp: 32 });
  reloadContacts(edited);
  replies[3]({ error: { status: 500 } });
  await edited.get().readingContacts;
  expect(edited.get().values.phones).toEqual(['1']);
});

import { postingApi } from '@/api/endpoints/posting';
import { readAfresh } from '@/api/readAfresh';
import { store } from '@/store/store';
import { isEmpty } from './attributes';
import type { AdForm, AdFormState } from './createAdForm';
import { laidOutAttributes } from './formLayout';

/** Longer values say nothing in a title. */
const MAX_LENGTH = 80;

/** The category and all values that a title can be made of, by the ids of their attributes. */
function titleRequest({ info, values, step }: AdFormState) {
  const ids = new Map(
    laidOutAttributes(info, step.type).flatMap(({ name, id }) => (isEmpty(id) ? [] : [[name, id] as const])),
  );
  const pairs = Object.entries(values).flatMap(([name, value]) => {
    const says = (typeof value === 'string' && value !== '') || Array.isArray(value);
    return ids.has(name) && says && value.length < MAX_LENGTH ? [`&${ids.get(name)}=${String(value)}`] : [];
  });
  return `&c=${step.categoryId}${pairs.join('')}`;
}

/** Lets the server propose a title, where it offers to. One that was typed meanwhile stays. */
export async function askForTitle(form: AdForm) {
  const { info, values } = form.get();
  if (Number(info?._options?.generateTitle) !== 1) return;
  const item = titleRequest(form.get());
  const answer = await form.ask('title', () =>
    store.dispatch(readAfresh(postingApi.endpoints.getGeneratedTitle, { item })),
  );
  const title = answer?.data?.title;
  if (title && title.length > 2 && form.get().values.title === values.title) form.setValues({ title });
}

export const askForTitleAfterTyping = (form: AdForm) => form.later('title', () => askForTitle(form));

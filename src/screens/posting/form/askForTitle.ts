import { postingApi } from '@/api/endpoints/posting';
import { readAfresh } from '@/api/readAfresh';
import { withoutMarks } from '@/common/options';
import { store } from '@/store/store';
import { isEmpty } from './attributes';
import type { AdForm, AdFormState } from './createAdForm';
import { isTitleHidden, laidOutAttributes } from './formLayout';

/** Longer values say nothing in a title. */
const MAX_LENGTH = 80;

type Asked = Pick<AdFormState, 'info' | 'values' | 'step'>;

/** The category and all values that a title can be made of, by the ids of their attributes. */
function titleRequest({ info, values, step }: Asked) {
  const attributes = new Map(laidOutAttributes(info, step.type).map((attribute) => [attribute.name, attribute]));
  const pairs = Object.entries(values).flatMap(([name, value]) => {
    const { id, type } = attributes.get(name) ?? {};
    // The bare id of an option says nothing: "0" is a model that isn't chosen.
    const says = Array.isArray(value) || (typeof value === 'string' && value !== '' && type !== 'dropdown');
    return !isEmpty(id) && says && value.length < MAX_LENGTH ? [`&${id}=${String(value)}`] : [];
  });
  return withoutMarks(`&c=${step.categoryId}${pairs.join('')}`);
}

const propose = (asked: Asked) =>
  store.dispatch(readAfresh(postingApi.endpoints.getGeneratedTitle, { item: titleRequest(asked) }));

/** Asked with what the form opened with, the server proposes the title that stood there, if that was its own. */
async function findOrigin(form: AdForm) {
  const { openedWith, ...state } = form.get();
  if (!openedWith || isEmpty(openedWith.title)) return;
  const answer = await form.ask('origin', () => propose({ ...state, values: openedWith }));
  if (answer?.data) form.change({ openedWith: undefined, madeTitle: answer.data.title });
}

/** Lets the server propose a title, where it offers to. One that somebody wrote stays. */
export async function askForTitle(form: AdForm) {
  const { info, values } = form.get();
  if (Number(info?._options?.generateTitle) !== 1) return;
  const [answer] = await Promise.all([form.ask('title', () => propose(form.get())), findOrigin(form)]);
  const title = answer?.data?.title;
  const { values: now, madeTitle, step } = form.get();
  const isWritten = !isEmpty(now.title) && now.title !== madeTitle && !isTitleHidden(info, step.type);
  if (!title || title.length <= 2 || isWritten || now.title !== values.title) return;
  form.change(({ refused }) => ({
    values: { ...now, title },
    madeTitle: title,
    openedWith: undefined,
    refused: refused.filter((name) => name !== 'title'),
  }));
}

export const askForTitleAfterTyping = (form: AdForm) => form.later('title', () => askForTitle(form));

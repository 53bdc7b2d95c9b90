import { postingApi } from '@/api/endpoints/posting';
import { reloadQuery } from '@/api/reloadQuery';
import { withoutMarks } from '@/common/options';
import { store } from '@/store/store';
import { isEmpty } from './attributes';
import type { AdForm, AdFormState } from './createAdForm';
import { isTitleHidden, laidOutAttributes } from './formLayout';

/** Longer values aren't used in a title. */
const MAX_LENGTH = 80;

type Asked = Pick<AdFormState, 'info' | 'values' | 'step'>;

/** What the server makes a title from: the category, and the values by the ids of their attributes. */
function titleRequest({ info, values, step }: Asked) {
  const attributes = new Map(laidOutAttributes(info, step.type).map((attribute) => [attribute.name, attribute]));
  const pairs = Object.entries(values).flatMap(([name, value]) => {
    const { id, type } = attributes.get(name) ?? {};
    // A bare id is left out, since it may stand for no choice: "0" means that no model is chosen.
    const says = Array.isArray(value) || (typeof value === 'string' && value !== '' && type !== 'dropdown');
    return !isEmpty(id) && says && value.length < MAX_LENGTH ? [`&${id}=${String(value)}`] : [];
  });
  return withoutMarks(`&c=${step.categoryId}${pairs.join('')}`);
}

const propose = (asked: Asked) =>
  store.dispatch(reloadQuery(postingApi.endpoints.getGeneratedTitle, { item: titleRequest(asked) }));

/** Finds out whether the server made the title that the form opened with: only then may it be replaced. */
async function findOrigin(form: AdForm) {
  const { openedWith, ...state } = form.get();
  if (!openedWith || isEmpty(openedWith.title)) return;
  const answer = await form.ask('origin', () => propose({ ...state, values: openedWith }));
  if (answer?.data) form.change({ openedWith: undefined, madeTitle: answer.data.title });
}

/** Fills in the server's title where the category offers that. Titles written by people stay. */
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

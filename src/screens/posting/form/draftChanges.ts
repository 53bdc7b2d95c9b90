import type { ItemAddAttribute } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { getDraftKey, writingKept } from '@/store/outboxSlice';
import { store } from '@/store/store';
import type { UserState } from '@/store/userSlice';
import type { PostingStep } from '../PostingStep';
import { isUnposted, valueParts } from '../submitParts';
import { attributesOf, changeAttributes, type FormValues, isSame } from './attributes';
import type { AdForm, AdFormState } from './createAdForm';
import { multiValueNamesOf } from './formLayout';
import { type AdPhoto, keepTyped } from './readDefinition';

type ChangedRow = {
  value: unknown;
  /** What the server had in its place, or may have had. */
  replaced: string[];
  /** The names of compatible cars, since their value has only ids. */
  cars?: ItemAddAttribute['valueStringList'];
};

/** What people have changed in a draft from My Ads. */
type DraftChanges = {
  rows: Record<string, ChangedRow>;
  removedPhotoIds: readonly Id[];
  /** The app's language at that time. */
  language: UserState['language'];
};

/** Rows whose text the server may have in several languages. */
const translated = ['title', 'description', 'location', 'address', 'geo'];

/** Rows that mean something only together, such as an amount and its currency. */
const groups = [
  ['price', 'salary_from', 'currency', 'price_frequency'],
  ['location', 'address', 'geo'],
  ['make', 'model'],
];

const groupOf = (name: string) => groups.find((names) => names.includes(name)) ?? [name];

/** What is sent for these rows. Two values are the same if the server gets the same. */
const contentOf = ({ info, step }: AdFormState, values: FormValues, names: string[]) =>
  valueParts({
    step,
    values: Object.fromEntries(names.map((name) => [name, values[name]])),
    multiValueNames: multiValueNamesOf(info, step.type),
  }).join('\n');

/** The key of the changes. Ads on sale have none: people don't expect a price there that they gave up weeks ago. */
const keyOf = (step: PostingStep) => (step.editId && isUnposted(step) ? getDraftKey(step.editId) : undefined);

/** Keeps the changes to a draft from My Ads, each with the server's value that it replaces. */
export function keepChanges(form: AdForm) {
  const state = form.get();
  const { step, info, values, serverValues, removedPhotoIds } = state;
  const key = keyOf(step);
  if (!key) return;
  const { language } = store.getState().user;
  const changes: DraftChanges = { rows: {}, removedPhotoIds, language };
  for (const [name, value] of Object.entries(values)) {
    const content = contentOf(state, values, [name]);
    if (serverValues.every((held) => contentOf(state, held, [name]) === content)) continue;
    const replaced = serverValues.map((held) => contentOf(state, held, groupOf(name)));
    const cars = attributesOf(info).find((attribute) => attribute.name === name)?.valueStringList;
    changes.rows[name] = { value, replaced, cars };
  }
  const hasChanges = Object.keys(changes.rows).length + removedPhotoIds.length > 0;
  const keptChanges = hasChanges ? changes : undefined;
  store.dispatch(writingKept([key, keptChanges]));
  // Nothing is kept again until the next change, as another tab of the browser may have kept newer changes.
  form.change({ keptChanges, hasEntries: false });
}

/** Puts the kept changes into a draft that was opened, where the server still has the values that they replaced. */
export function restoreChanges(form: AdForm) {
  const state = form.get();
  const { step, info, values: held, photos } = state;
  const { outbox, user } = store.getState();
  const kept = outbox.unsent[keyOf(step) ?? ''] as DraftChanges | undefined;
  // Instead of the draft, the server may have sent an error.
  if (!kept || !info || !Object.keys(held).length) return;

  const isCurrent = ([name, { replaced }]: [string, ChangedRow]) =>
    replaced.includes(contentOf(state, held, groupOf(name))) ||
    (kept.language !== user.language && translated.includes(name));
  const rows = Object.fromEntries(Object.entries(kept.rows).filter(isCurrent));
  const typed = Object.fromEntries(Object.entries(rows).map(([name, { value }]) => [name, value]));
  const values = keepTyped(info, { ...held, ...typed }, held);
  const isRemoved = ({ id }: AdPhoto) => kept.removedPhotoIds.some((removed) => isSame(removed, id));
  form.change({
    info: changeAttributes(info, ({ name }) => rows[name]?.cars && { valueStringList: rows[name].cars }),
    values,
    openedWith: values,
    photos: photos.filter((photo) => !isRemoved(photo)),
    removedPhotoIds: photos.filter(isRemoved).flatMap(({ id }) => id ?? []),
  });
  keepChanges(form);
}

/** Deletes the kept changes of a form. Those that another form of the same draft has kept since stay. */
export function dropChanges(form: AdForm) {
  const { step, keptChanges } = form.get();
  const key = keyOf(step);
  if (key && store.getState().outbox.unsent[key] === keptChanges) store.dispatch(writingKept([key]));
}

import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { getOwnDraft, type ItemDraft, setItemDraftData } from '@/store/itemSlice';
import { store } from '@/store/store';
import { getUserId } from '@/store/userSlice';
import type { PostingStep } from '../PostingStep';
import { attributesOf } from './attributes';
import type { AdForm, AdFormState } from './createAdForm';
import { readValues } from './readDescription';

const ENOUGH_ROWS = 3;

/** The rows that people have filled in themselves. What the form opened with doesn't count. */
function findFilledRows({ data, formValues }: ItemDraft) {
  const info = data ?? undefined;
  const opened = info ? readValues(info) : {};
  return attributesOf(info).filter(({ name }) => {
    const value = formValues?.[name];
    return [value].flat().some(Boolean) && String(value) !== String(opened[name]);
  });
}

/** Without the title that the server has made, and what it knew by the VIN. */
const withoutMade = ({ values, madeTitle, filledByVin }: AdFormState) =>
  Object.fromEntries(
    Object.entries(values).filter(
      ([name, value]) => !filledByVin.includes(name) && !(name === 'title' && value === madeTitle),
    ),
  );

/**
 * Whether enough is filled in to offer continuing later. Without any text or price, it must also be as much as in the
 * draft that it would replace.
 */
function isWorthKeeping(form: AdFormState, kept: ItemDraft | null) {
  const rows = findFilledRows({ data: form.info, formValues: withoutMade(form) });
  const hasText = rows.some(({ name, type }) => name === 'title' || name === 'description' || type === 'price');
  return hasText || rows.length >= Math.max(ENOUGH_ROWS, kept ? findFilledRows(kept).length : 0);
}

/** The signed-in person's draft on this phone. */
export const readDraft = () => getOwnDraft(store.getState());

/**
 * Saves a new ad on this phone until the server has it. There is room for one: a form in which people only looked around
 * doesn't replace it.
 */
export function saveDraft(form: AdForm) {
  const { id, info, values, step, purchaseMethod, hasEntries, draft: earlier } = form.get();
  const { item, user } = store.getState();
  const person = getUserId(user);
  if (step.editId || !hasEntries || !info || person === undefined) return;
  const isOwnDraft = !!earlier && earlier === item.draftData;
  if (!isOwnDraft && !isWorthKeeping(form.get(), item.draftData)) return;
  const { type, adType, adSubType, adPrice, categoryId } = step;
  const draft = {
    id,
    formValues: values,
    data: info,
    type,
    adType,
    adSubType,
    adPrice,
    categoryId,
    purchaseMethod,
    language: user.language,
    person,
  };
  store.dispatch(setItemDraftData(draft));
  form.change({ draft });
}

/** For a form that people discard, or whose ad the server has. A draft of another form stays. */
export function dropDraft(form: AdForm) {
  form.change({ hasEntries: false });
  if (store.getState().item.draftData === form.get().draft) store.dispatch(setItemDraftData(null));
}

/** What people choose before the form opens. */
const firstChoices = ['categoryId', 'type', 'adType', 'adSubType'] as const;

/**
 * Whether people have made the same choices as for the draft. If they post a rejected ad again, the draft must be of
 * that ad, too.
 */
export const isSameStart = (draft: ItemDraft | undefined, step: PostingStep, { pp }: ItemAddInfo) =>
  !!draft &&
  !step.editId &&
  String(draft.data?.pp ?? '') === String(pp ?? '') &&
  firstChoices.every((name) => String(draft[name] ?? '') === String(step[name] ?? ''));

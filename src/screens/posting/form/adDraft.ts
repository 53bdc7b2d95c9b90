import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { getOwnDraft, type ItemDraft, setItemDraftData } from '@/store/itemSlice';
import { store } from '@/store/store';
import { getUserId } from '@/store/userSlice';
import type { PostingStep } from '../PostingStep';
import { isEmpty, isSame } from './attributes';
import type { AdForm, AdFormState } from './createAdForm';
import { dropChanges, keepChanges } from './draftChanges';
import { readValues } from './readDefinition';

const ENOUGH_ROWS = 3;

/** The names of the values that people have entered themselves. What the form opened with doesn't count. */
function findEntries({ data, formValues }: ItemDraft) {
  const opened = data ? readValues(data) : {};
  return Object.entries(formValues ?? {}).flatMap(([name, value]) => {
    // The point on the map follows from the address.
    const isEntered = name !== 'geo' && [value].flat().some(Boolean) && String(value) !== String(opened[name]);
    return isEntered ? [name] : [];
  });
}

/**
 * Whether the form is worth keeping as a draft. Without a text or price, it needs `ENOUGH_ROWS` values, and as many as
 * the draft that it would replace.
 */
function isWorthKeeping({ info, values, filledByVin, madeTitle }: AdFormState, replaced?: ItemDraft) {
  const made = values.title === madeTitle ? [...filledByVin, 'title'] : filledByVin;
  const entries = findEntries({ data: info, formValues: values }).filter((name) => !made.includes(name));
  const hasText = ['title', 'description', 'price', 'salary_from'].some((name) => entries.includes(name));
  return hasText || entries.length >= Math.max(ENOUGH_ROWS, findEntries(replaced ?? {}).length);
}

/** The signed-in person's draft on this phone. */
export const readDraft = () => getOwnDraft(store.getState());

/**
 * Whether the form's ad is stored when people leave. There is room for one ad: neither a few rows
 * nor the correction of a rejected ad overwrite that of another form.
 */
function isToBeStored(form: AdForm) {
  const { info, draft } = form.get();
  const stored = readDraft();
  if (stored && stored === draft) return true;
  if (stored && !isEmpty(info?.pp) && !isSame(stored.data?.pp, info?.pp)) return false;
  return isWorthKeeping(form.get(), stored);
}

/** Stores a new ad, or the changes to a draft from My Ads, on this phone until the server has them. */
export function saveDraft(form: AdForm) {
  const { id, info, values, step, purchaseMethod, hasEntries } = form.get();
  const { user } = store.getState();
  const person = getUserId(user);
  if (!hasEntries || !info || person === undefined) return;
  if (step.editId) return keepChanges(form);
  if (!isToBeStored(form)) return;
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

/** Whether there is a new ad to lose: photos, a copy from the preview, or enough rows. Ads from My Ads stay there. */
export function isNewAdBegun(form: AdForm) {
  const { step, info, dp, hasEntries, photos } = form.get();
  if (step.editId || !isEmpty(info?.pp)) return false;
  return !!dp || (hasEntries && (photos.length > 0 || isToBeStored(form)));
}

/** Deletes the draft of a form that people discard, or whose ad the server has. A draft of another form stays. */
export function dropDraft(form: AdForm) {
  form.change({ hasEntries: false });
  dropChanges(form);
  if (store.getState().item.draftData === form.get().draft) store.dispatch(setItemDraftData(null));
}

/** What people choose before the form opens. */
const firstChoices = ['categoryId', 'type', 'adType', 'adSubType'] as const;

/** Whether people have made the same choices as for the draft, and the replaced ad is the same, if there is one. */
export const isSameStart = (draft: ItemDraft | undefined, step: PostingStep, { pp }: ItemAddInfo) =>
  !!draft &&
  !step.editId &&
  String(draft.data?.pp ?? '') === String(pp ?? '') &&
  firstChoices.every((name) => String(draft[name] ?? '') === String(step[name] ?? ''));

import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { type ItemDraft, setItemDraftData } from '@/store/itemSlice';
import { listenerMiddleware } from '@/store/listenerMiddleware';
import type { RootState } from '@/store/rootReducer';
import { store } from '@/store/store';
import { getUserId, userLogout } from '@/store/userSlice';
import type { PostingStep } from '../PostingStep';
import { type FormValues, isEmpty, isSame } from './attributes';
import type { AdForm } from './createAdForm';

/** Whether enough is filled in to offer continuing with the draft later. */
export const isWorthKeeping = ({ title, description, price }: FormValues) =>
  [title, description, price].some((value) => !isEmpty(value));

/** The draft of a person whose session the server has ended; restored if the same person signs in next. */
let interrupted: { person: Id | undefined; draft: ItemDraft } | undefined;

// When the server ends the session, remembers the stored draft. If a form is still open, `saveDraft` replaces that
// draft with the latest values when the form closes.
listenerMiddleware.startListening({
  actionCreator: userLogout,
  effect: (_, { getOriginalState }) => {
    const { item, user } = getOriginalState() as RootState;
    if (item.draftData) interrupted = { person: getUserId(user), draft: item.draftData };
  },
});

/**
 * Saves a new ad on this phone until the server has it. There is room for one: a form in which nothing was entered
 * doesn't replace it.
 */
export function saveDraft(form: AdForm) {
  const { id, info, values, step, purchaseMethod, hasEntries } = form.get();
  const { user } = store.getState();
  const { userToken, language } = user;
  if (step.editId || !hasEntries || !info || !isWorthKeeping(values)) return;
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
    language,
    userToken,
  };
  if (!userToken) {
    interrupted = { person: getUserId(user), draft };
    return;
  }
  store.dispatch(setItemDraftData(draft));
  form.change({ draft });
}

/** For a form that people discard, or whose ad the server has. A draft of another form stays. */
export function dropDraft(form: AdForm) {
  form.change({ hasEntries: false });
  if (store.getState().item.draftData === form.get().draft) store.dispatch(setItemDraftData(null));
}

/**
 * The draft on this phone. One of another session is deleted, unless the server had ended that session and the same
 * person is back.
 */
export function readDraft(): ItemDraft | undefined {
  const { item, user } = store.getState();
  const { userToken } = user;
  if (userToken && interrupted) {
    const { person, draft } = interrupted;
    interrupted = undefined;
    if (!item.draftData && isSame(person, getUserId(user))) store.dispatch(setItemDraftData({ ...draft, userToken }));
  }
  const draft = store.getState().item.draftData;
  if (!draft) return undefined;
  if (userToken && draft.userToken === userToken) return draft;
  store.dispatch(setItemDraftData(null));
  return undefined;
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

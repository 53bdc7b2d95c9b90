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

/** Whether there is enough of an ad to offer going on with it. */
export const isWorthKeeping = ({ title, description, price }: FormValues) =>
  [title, description, price].some((value) => !isEmpty(value));

/** What somebody was writing when the session ended: while the app runs, it waits for the same person. */
let interrupted: { person: Id | undefined; draft: ItemDraft } | undefined;

// The form may be closed already, or show its preview. One that is open adds what was typed since, when it closes.
listenerMiddleware.startListening({
  actionCreator: userLogout,
  effect: (_, { getOriginalState }) => {
    const { item, user } = getOriginalState() as RootState;
    if (item.draftData) interrupted = { person: getUserId(user), draft: item.draftData };
  },
});

/** Keeps a new ad on this phone, until the server has it. There is one place: who only looks around leaves it alone. */
export function saveDraft(form: AdForm) {
  const { id, info, values, step, purchaseMethod, hasEntries } = form.get();
  const { user } = store.getState();
  const { userToken, language } = user;
  if (step.editId || !hasEntries || !info || !isWorthKeeping(values)) return;
  const { type, adType, adSubType, adPrice, categoryId, lastCategoryId } = step;
  const draft = {
    id,
    formValues: values,
    data: info,
    type,
    adType,
    adSubType,
    adPrice,
    categoryId,
    lastCategoryId,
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

/** The form is given up, or the server has what it holds. What another one has left stays. */
export function dropDraft(form: AdForm) {
  form.change({ hasEntries: false });
  if (store.getState().item.draftData === form.get().draft) store.dispatch(setItemDraftData(null));
}

/** The draft on this phone; that of another session is deleted unseen, unless it was cut short by the session's end. */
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

/** What tells one new ad from another before anything is entered. */
const kinds = ['categoryId', 'type', 'adType', 'adSubType'] as const;

/** Whether somebody chose again what the draft was begun with: the same kind, and the same ad if one is corrected. */
export const isBegunAgain = (draft: ItemDraft | undefined, step: PostingStep, { pp }: ItemAddInfo) =>
  !!draft &&
  !step.editId &&
  String(draft.data?.pp ?? '') === String(pp ?? '') &&
  kinds.every((name) => String(draft[name] ?? '') === String(step[name] ?? ''));

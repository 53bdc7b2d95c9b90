import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { postingApi } from '@/api/endpoints/posting';
import { readAfresh } from '@/api/readAfresh';
import { AdTypeEnum } from '@/common/enums';
import { type Navigation, replaceRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { keepHandedOn } from '../handedOn';
import { readDraft } from './adDraft';
import type { AdForm, AdFormState } from './createAdForm';
import { openDescription, openDraft, restoreModels } from './openDescription';

/** The description of a new ad, or that of an existing one with its values. */
function askFor({ step, dp, copiedPhotos }: AdFormState) {
  const { getItemAddInfo, getItemEditInfo } = postingApi.endpoints;
  const id = step.editId ?? dp;
  if (id) {
    const mode = copiedPhotos ? AdTypeEnum.DRAFT : (step.mode ?? AdTypeEnum.ACTIVE);
    return store.dispatch(readAfresh(getItemEditInfo, { id, mode }));
  }
  const { categoryId, adType } = step;
  return store.dispatch(readAfresh(getItemAddInfo, { categoryId, ...(adType !== undefined && { adType }) }));
}

/** Whether an existing ad has to be paid for before it can be edited. */
const mustPay = ({ step, copiedPhotos }: AdFormState, info: ItemAddInfo) =>
  !!step.editId && !copiedPhotos && Number(info.paid_info?.paid) === 1 && !info.purchaseMethod;

/** Fills the form when it opens, in another language, and once after the preview; a page can show how that goes. */
export function useFormRequest(form: AdForm) {
  const params = useRouteParams<'ItemAddScreen'>();
  const { key } = useRoute();
  const navigation = useNavigation<Navigation>();
  const language = useAppSelector(({ user }) => user.language);
  const info = useSyncExternalStore(form.subscribe, () => form.get().info);
  const stage = useSyncExternalStore(form.subscribe, () => form.get().stage);
  const lastLanguage = useRef(language);

  const load = async () => {
    form.change({ stage: 'loading' });
    const answer = await form.ask('description', () => askFor(form.get()));
    if (!answer) return;
    if (!answer.data) return form.change({ stage: 'failed' });

    const { step, info: before = params.data } = form.get();
    const next = keepHandedOn(answer.data, before);
    const { routes = [], index = 0 } = navigation.getState() ?? {};
    if (mustPay(form.get(), next) && routes[index]?.key === key) {
      const { editId, mode } = step;
      return replaceRoute(navigation, 'ItemAddPayScreen', {
        ...step,
        categoryId: next.category_id ?? step.categoryId,
        data: { ...next, pp: editId, editId, mode },
      });
    }
    openDescription(form, next);
    restoreModels(form);
  };

  const start = useEffectEvent(() => {
    const draft = params.draft && !params.editId ? readDraft() : undefined;
    if (draft) openDraft(form, draft);
    if (form.get().info) restoreModels(form);
    else load();
  });
  useEffect(() => start(), []);

  const translate = useEffectEvent(() => {
    if (lastLanguage.current === language) return;
    lastLanguage.current = language;
    if (!form.get().dp) load();
  });
  useEffect(() => translate(), [language]);

  useWhenFocused(() => {
    if (form.get().copiedPhotos) load();
  });

  return { data: stage === 'done' ? info : undefined, isFetching: stage === 'loading', refetch: load };
}

import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { appApi } from '@/api/endpoints/app';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { postingApi } from '@/api/endpoints/posting';
import { reloadQuery } from '@/api/reloadQuery';
import { refusalOf } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import { AdTypeEnum } from '@/common/enums';
import { type Navigation, replaceRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { askForDefinition } from '../askForDefinition';
import { keepHandedOn } from '../handedOn';
import { isUnposted } from '../submitParts';
import { isSameStart, readDraft } from './adDraft';
import type { AdForm, AdFormState } from './createAdForm';
import { restoreChanges } from './draftChanges';
import { openDefinition, openDraft, restoreModels, restoreOptions } from './openDefinition';
import { copyPhotos } from './photos/uploadPhoto';
import { withKind } from './readDefinition';
import { fillFromReplacedAd } from './fillFromReplacedAd';
import { restoreVin } from './vehicle/changeVin';

/** Loads the form's definition: for a new ad, or for an existing one with its values. */
function askFor({ step, dp, copied }: AdFormState) {
  const id = step.editId ?? dp;
  if (!id) return askForDefinition(step);
  const mode = copied ? AdTypeEnum.DRAFT : (step.mode ?? AdTypeEnum.ACTIVE);
  return store.dispatch(reloadQuery(postingApi.endpoints.getItemEditInfo, { id, mode }));
}

/** The id of the replaced ad, until the form is filled. */
const findReplaced = ({ info, step, dp }: AdFormState, data: ItemAddInfo | undefined) =>
  info || step.editId || dp ? undefined : data?.pp;

/** Loads the form, filled from the replaced ad. */
async function askForReplaced({ step }: AdFormState, id: Id) {
  const { getItemEditInfo } = postingApi.endpoints;
  const [{ data }, { data: ad }] = await Promise.all([
    askForDefinition(step),
    store.dispatch(reloadQuery(getItemEditInfo, { id, mode: AdTypeEnum.REJECTED })),
  ]);
  return { data: data && ad && fillFromReplacedAd(data, ad) };
}

/** Whether an existing ad has to be paid for before it can be edited. */
const mustPay = ({ step, copied }: AdFormState, info: ItemAddInfo) =>
  !!step.editId && !copied && Number(info.paid_info?.paid) === 1 && !info.purchaseMethod;

/**
 * Loads and fills the form when it opens, after a change of language, and once after the preview. Returns the state of
 * the request.
 */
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
    const replaced = findReplaced(form.get(), params.data);
    const answer = await form.ask('definition', () =>
      replaced ? askForReplaced(form.get(), replaced) : askFor(form.get()),
    );
    if (!answer) return;
    // A refusal is shown only if the form wasn't loaded before; otherwise its values stay, and people can try again.
    const isRefused = !!form.get().info && refusalOf(answer.data) !== undefined;
    if (!answer.data || isRefused) return form.change({ stage: 'failed' });

    const { step, info: before } = form.get();
    const next = keepHandedOn(answer.data, before ?? params.data);
    const { routes = [], index = 0 } = navigation.getState() ?? {};
    if (mustPay(form.get(), next) && routes[index]?.key === key) {
      const { editId, mode } = step;
      return replaceRoute(navigation, 'ItemAddPayScreen', {
        ...step,
        categoryId: next.category_id ?? step.categoryId,
        data: { ...next, pp: editId, editId, mode },
      });
    }
    if (step.editId && isUnposted(step)) {
      const { data: appInit } = await store.dispatch(appApi.endpoints.getAppInit.initiate({}, { subscribe: false }));
      form.change({ step: withKind(step, next, appInit?.categories) });
    }
    openDefinition(form, next);
    if (!before) restoreChanges(form);
    restoreModels(form);
    restoreOptions(form);
    restoreVin(form);
    if (replaced) copyPhotos(form);
  };

  const start = useEffectEvent(() => {
    const stored = readDraft();
    // For a replaced ad, the form may open without the steps that look for its draft.
    const isContinued = params.draft || (!form.get().info && isSameStart(stored, params, params.data ?? {}));
    const draft = isContinued && !params.editId ? stored : undefined;
    if (draft) {
      openDraft(form, draft, params.data);
      copyPhotos(form);
      lastLanguage.current = draft.language ?? language;
    }
    if (form.get().info) {
      restoreModels(form);
      restoreVin(form);
    } else load();
  });
  useEffect(() => start(), []);

  const translate = useEffectEvent(() => {
    if (lastLanguage.current === language) return;
    lastLanguage.current = language;
    if (!form.get().dp) load();
  });
  useEffect(() => translate(), [language]);

  useWhenFocused(() => {
    if (form.get().copied) load();
  });

  return { data: stage === 'done' ? info : undefined, isFetching: stage === 'loading', refetch: load };
}

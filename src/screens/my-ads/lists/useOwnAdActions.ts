/*
 * Carries out what people do with an ad in one of their own lists: it opens the sheets that ask or
 * offer more, sends the request, then changes the stored list. The store is touched only if
 * `withLoadingVeil` gives a reply, so a failed change leaves the rows as they were. The hook's
 * `mode` decides where an ad opens and which mode its deletion is sent with.
 */
import { useNavigation } from '@react-navigation/native';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { myItemsApi } from '@/api/endpoints/myItems';
import { refusalOf } from '@/api/refusalOf';
import { AdTypeEnum } from '@/common/enums';
import type { Navigation } from '@/routing/openRoute';
import { showMyPost, showPost } from '@/routing/showPost';
import {
  activateItem,
  deactivateItem,
  deleteDraftItem,
  deleteItem,
  deleteRejectedItem,
} from '@/store/myItemsListSlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { republishBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { activateBottomSheetRef } from '../actions/ActivateBottomSheet';
import { deleteItemBottomSheetRef } from '../actions/DeleteItemBottomSheet';
import { postMoreActionsBottomSheetRef } from '../actions/PostMoreActionsBottomSheet';
import { useEditAd } from '../useEditAd';

const { ACTIVE, DRAFT, INACTIVE, PENDING, REJECTED } = AdTypeEnum;
const requests = myItemsApi.endpoints;
const { dispatch } = store;

const awaitingOk = { errorOf: (reply: object) => refusalOf(reply, 'ok') };

/**
 * The action that removes a deleted ad from its list, by the `mode` of the delete request. For rejected ads, the server
 * expects the mode of pending ones.
 */
const removeFromList = { [DRAFT]: deleteDraftItem, [INACTIVE]: deleteItem, [PENDING]: deleteRejectedItem };

/**
 * One `mode` serves both the request and the choice of the store action, so it has to be a key of
 * `removeFromList`.
 */
async function deleteAd({ id }: MyItemCardData, mode: keyof typeof removeFromList) {
  const reply = await withLoadingVeil(() => dispatch(requests.deleteItem.initiate({ id, mode })), awaitingOk);
  if (reply) dispatch(removeFromList[mode]({ id }));
}

async function deactivateAd({ id }: MyItemCardData) {
  const reply = await withLoadingVeil(() => dispatch(requests.deactivateItem.initiate({ id })), awaitingOk);
  if (reply) dispatch(deactivateItem({ id }));
}

async function activateAd({ id }: MyItemCardData) {
  const reply = await withLoadingVeil(() => dispatch(requests.activateItem.initiate({ id })), {
    // Here only the number 1 means success, not `true` or "1".
    errorOf: (answer) => refusalOf({ ...answer, ok: answer.ok === 1 ? 1 : 0 }),
  });
  // The sheet closes after a failure too; the returned boolean tells the caller how it went.
  activateBottomSheetRef.current?.close();
  if (reply) dispatch(activateItem({ id }));
  return !!reply;
}

/** The actions for the ads of one list. */
export function useOwnAdActions(mode: AdTypeEnum, onActivated: () => void) {
  const navigation = useNavigation<Navigation>();
  const editAd = useEditAd();

  const edit = (ad: MyItemCardData) => editAd(ad, mode);
  // Maps the list's mode to one that `removeFromList` has: REJECTED becomes PENDING, DRAFT stays,
  // and other modes, ACTIVE included, become INACTIVE.
  const remove = (ad: MyItemCardData) => deleteAd(ad, mode === REJECTED ? PENDING : mode === DRAFT ? DRAFT : INACTIVE);

  return {
    edit,

    open: (ad: MyItemCardData) => {
      if (mode === DRAFT) edit(ad);
      else if (mode !== ACTIVE) showMyPost(navigation, ad, { categoryId: '-1', mode });
      else showPost(navigation, ad, { noRelatedInfo: true, noUserInfo: true, hideContactInfo: true });
    },

    // `String` lets a status of 0 or "0" count as being on moderation; without an edited post it
    // gives "undefined", which doesn't.
    showOptions: (item: MyItemCardData) =>
      postMoreActionsBottomSheetRef.current?.open({
        item,
        mode,
        isEditedPostOnModeration: String(item.edited_post?.status) === '0',
        editItem: edit,
        deactivateItem: deactivateAd,
        deleteItem: remove,
      }),

    askToDelete: (item: MyItemCardData) => deleteItemBottomSheetRef.current?.open({ item, deleteItem: remove }),

    askToActivate: (item: MyItemCardData) =>
      activateBottomSheetRef.current?.open({
        item,
        // `onActivated` has to wait for the result: it runs only after the server's success and
        // the change in the store.
        onPress: async () => {
          if (await activateAd(item)) onActivated();
        },
      }),

    // `RenewalNotice` opens the same sheet with `isActive: true`, for ads that are still active.
    republish: (item: MyItemCardData) => republishBottomSheetRef.current?.open({ item, isActive: false }),
  };
}

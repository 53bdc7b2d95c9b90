/*
 * Offers what can be done with one ad, depending on the list it is in. Editing calls the caller's
 * function directly, while removing goes through a second sheet, which receives that function and
 * runs it after a confirmation. The confirmations for active ads and drafts are mounted here; the
 * one for other ads is mounted by MyItemsTabScreen, so this sheet relies on that screen.
 */
import { BottomSheetView } from '@gorhom/bottom-sheet';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { AdTypeEnum } from '@/common/enums';
import { PostInfo } from '@/screens/promotion/widgets/PostInfo';
import { KButton } from '@/ui/buttons/KButton';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { type SheetHandle, sheetReference } from '@/ui/sheets/sheetRefs';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { DeactivateItemBottomSheet, deactivateItemBottomSheetRef } from './DeactivateItemBottomSheet';
import { deleteItemBottomSheetRef } from './DeleteItemBottomSheet';
import { DeleteItemDraftBottomSheet, deleteItemDraftBottomSheetRef } from './DeleteItemDraftBottomSheet';

type PostMoreActionsArgs = {
  item: MyItemCardData;
  /** The list that the ad is in. */
  mode: AdTypeEnum;
  /**
   * Blocks editing even when the ad's can_edit is set.
   */
  isEditedPostOnModeration: boolean;
  editItem: (item: MyItemCardData) => void;
  deactivateItem: (item: MyItemCardData) => void;
  deleteItem: (item: MyItemCardData) => void;
};

export const postMoreActionsBottomSheetRef = sheetReference<SheetHandle<[args: PostMoreActionsArgs]>>();

/** Buttons to edit one of the user's ads, or to deactivate or delete it, which another sheet asks to confirm. */
export function PostMoreActionsBottomSheet() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { sheetRef, args: actions, close } = useFilledSheet(postMoreActionsBottomSheetRef);

  // Takes the arguments as a parameter, because they are undefined until the sheet has been
  // opened.
  const edit = ({ item, editItem }: PostMoreActionsArgs) => {
    editItem(item);
    close();
  };

  // Removes nothing itself: it passes the ad and the matching function on, then closes this sheet.
  // ACTIVE leads to deactivation, DRAFT to the draft warning, and other modes, such as REJECTED,
  // to the general delete sheet. The label of the button below makes the same split between active
  // and the rest, so the two have to change together.
  const askToRemove = ({ item, mode, deactivateItem, deleteItem }: PostMoreActionsArgs) => {
    if (mode === AdTypeEnum.ACTIVE) deactivateItemBottomSheetRef.current?.open({ item, deactivateItem });
    else if (mode === AdTypeEnum.DRAFT) deleteItemDraftBottomSheetRef.current?.open({ item, deleteItem });
    else deleteItemBottomSheetRef.current?.open({ item, deleteItem });
    close();
  };

  // The confirmations are siblings of the sheet, not its content, so they stay mounted when it
  // closes. Rejected ads have no edit button; for others it is disabled if the ad can't be edited
  // or an edit is on moderation.
  return (
    <>
      <KBottomSheet ref={sheetRef} name="postMoreActionsBottomSheet">
        {actions && (
          <BottomSheetView style={styles.content}>
            <PostInfo item={actions.item} />
            <View style={styles.buttons}>
              {actions.mode !== AdTypeEnum.REJECTED && (
                <KButton
                  type="tertiary"
                  title={t('edit_ad')}
                  isDisabled={!actions.item.can_edit || actions.isEditedPostOnModeration}
                  onPress={() => edit(actions)}
                />
              )}
              <KButton
                type="error"
                title={t(actions.mode === AdTypeEnum.ACTIVE ? 'deactivate' : 'delete')}
                onPress={() => askToRemove(actions)}
              />
            </View>
          </BottomSheetView>
        )}
      </KBottomSheet>
      <DeactivateItemBottomSheet />
      <DeleteItemDraftBottomSheet />
    </>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 32, backgroundColor: colors.bgPrimary },
    buttons: { gap: 12, marginTop: 28 },
  });

/*
 * Fills the shared confirmation sheet for deleting an ad that isn't a draft. The ad and the delete
 * function travel together through the ref.
 */
import { useTranslation } from 'react-i18next';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { type SheetHandle, sheetReference } from '@/ui/sheets/sheetRefs';
import { ConfirmationSheet } from './ConfirmationSheet';

/**
 * Exported because the sheet for drafts takes the same arguments.
 */
export type DeleteItemArgs = { item: MyItemCardData; deleteItem: (item: MyItemCardData) => void };

export const deleteItemBottomSheetRef = sheetReference<SheetHandle<[args: DeleteItemArgs]>>();

/** Asks before an inactive or rejected ad is deleted. */
export function DeleteItemBottomSheet() {
  const { t } = useTranslation();

  // The ad's own delete_prompt_message wins over the general warning. The fallback also covers an
  // empty message and the time before the first opening, when there is no item.
  return (
    <ConfirmationSheet
      reference={deleteItemBottomSheetRef}
      name="deleteItemBottomSheet"
      onConfirm={({ item, deleteItem }) => deleteItem(item)}
      title={t('delete_item')}
      titleType="h-2xl"
      description={(item) => item?.delete_prompt_message || t('delete_warning')}
      descriptionType="p-md"
      confirmLabel={t('delete')}
      confirmType="error"
      cancelLabel={t('cancel_deactivation')}
      handleColor="text400"
    />
  );
}

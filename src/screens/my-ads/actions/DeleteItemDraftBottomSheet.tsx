/*
 * Asks before a draft is deleted, with the same arguments as the sheet for other ads but a fixed
 * warning, whatever the ad's own prompt says.
 */
import { useTranslation } from 'react-i18next';
import { type SheetHandle, sheetReference } from '@/ui/sheets/sheetRefs';
import { ConfirmationSheet } from './ConfirmationSheet';
import type { DeleteItemArgs } from './DeleteItemBottomSheet';

/**
 * A ref of its own, as both delete sheets can be mounted at the same time; the ad's mode decides
 * which one opens.
 */
export const deleteItemDraftBottomSheetRef = sheetReference<SheetHandle<[args: DeleteItemArgs]>>();

export function DeleteItemDraftBottomSheet() {
  const { t } = useTranslation();

  return (
    <ConfirmationSheet
      reference={deleteItemDraftBottomSheetRef}
      name="deleteItemDraftBottomSheet"
      onConfirm={({ item, deleteItem }) => deleteItem(item)}
      title={t('delete_draft')}
      titleType="h-2xl"
      description={t('delete_draft_warning')}
      descriptionType="p-md"
      confirmLabel={t('delete')}
      confirmType="error"
      cancelLabel={t('cancel_deactivation')}
    />
  );
}

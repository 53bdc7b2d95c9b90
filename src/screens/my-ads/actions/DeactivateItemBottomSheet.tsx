/*
 * Fills the shared confirmation sheet for taking an ad offline. The caller hands over the ad and
 * the function that deactivates it, and the function runs only on confirmation.
 */
import { useTranslation } from 'react-i18next';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { type SheetHandle, sheetReference } from '@/ui/sheets/sheetRefs';
import { ConfirmationSheet } from './ConfirmationSheet';

type DeactivateItemArgs = { item: MyItemCardData; deactivateItem: (item: MyItemCardData) => void };

/**
 * PostMoreActionsBottomSheet opens this ref and also mounts the sheet; without a mounted sheet,
 * its optional call does nothing.
 */
export const deactivateItemBottomSheetRef = sheetReference<SheetHandle<[args: DeactivateItemArgs]>>();

/** Asks before an active ad is taken off the marketplace. */
export function DeactivateItemBottomSheet() {
  const { t } = useTranslation();

  // No staysOpen here, so the sheet closes before deactivateItem runs, and progress or errors have
  // to be shown elsewhere.
  return (
    <ConfirmationSheet
      reference={deactivateItemBottomSheetRef}
      name="deactivateItemBottomSheet"
      onConfirm={({ item, deactivateItem }) => deactivateItem(item)}
      title={t('deactivate_your_ad')}
      titleType="h-xl"
      description={t('deactivate_ad_description')}
      descriptionType="p-sm"
      note={t('deactivate_ad_info')}
      confirmLabel={t('deactivate')}
      confirmType="error"
      cancelLabel={t('cancel_deactivation')}
    />
  );
}

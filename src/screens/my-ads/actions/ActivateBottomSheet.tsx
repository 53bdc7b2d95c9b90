/*
 * Fills the shared confirmation sheet with the words for activating an ad. A list or card opens it
 * through the ref and passes the ad along with the function to run.
 */
import { useTranslation } from 'react-i18next';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { type SheetHandle, sheetReference } from '@/ui/sheets/sheetRefs';
import { ConfirmationSheet } from './ConfirmationSheet';

/**
 * The sheet shows the item but calls onPress without it, so whoever opens the sheet has to bind
 * the ad into onPress.
 */
type ActivateArgs = { item: MyItemCardData; onPress: () => void };

/**
 * Since the sheet stays open after the answer, this ref is also the caller's means to close it.
 */
export const activateBottomSheetRef = sheetReference<SheetHandle<[args: ActivateArgs]>>();

/** Asks before an inactive ad is published again. */
export function ActivateBottomSheet() {
  const { t } = useTranslation();

  return (
    <ConfirmationSheet
      reference={activateBottomSheetRef}
      name="activeBottomSheet"
      onConfirm={({ onPress }) => onPress()}
      title={t('activate_your_ad')}
      titleType="h-xl"
      description={t('activate_ad_description')}
      descriptionType="p-sm"
      confirmLabel={t('activate')}
      confirmType="primary"
      cancelLabel={t('cancel')}
      staysOpen
    />
  );
}

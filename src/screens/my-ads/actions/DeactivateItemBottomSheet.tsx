import { useTranslation } from 'react-i18next';
import { deactivateItemBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { ConfirmationSheet } from './ConfirmationSheet';

/** Before an active ad is taken off the marketplace. */
export function DeactivateItemBottomSheet() {
  const { t } = useTranslation();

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

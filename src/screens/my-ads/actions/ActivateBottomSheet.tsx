import { useTranslation } from 'react-i18next';
import { activateBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { ConfirmationSheet } from './ConfirmationSheet';

/** Before an inactive ad is published again. */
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

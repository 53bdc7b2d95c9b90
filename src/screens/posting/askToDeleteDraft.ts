import i18n from '@/i18n/i18n';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';

/** Asks before an unfinished ad is deleted from this phone. */
export const askToDeleteDraft = (onConfirm: () => void) =>
  actionConfirmationBottomSheetRef.current?.open({
    title: i18n.t('delete_draft'),
    description: i18n.t('delete_draft_warning'),
    buttonText: i18n.t('delete'),
    buttonType: 'error',
    onConfirm,
  });

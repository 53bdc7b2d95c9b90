/*
 * Returns a function that opens the given sheet with the reasons as its items and `startOver` as
 * its action.
 */
import type { RefObject } from 'react';
import { useTranslation } from 'react-i18next';
import type { BulletInformationHandle } from './BulletInformationBottomSheet';

/** Shows why a company was refused, with a button to start over. */
export function useRejectionReasons(sheet: RefObject<BulletInformationHandle | null>) {
  const { t } = useTranslation();

  // If the sheet isn't mounted, `current` is null and the call does nothing.
  return (items: string[], startOver: () => void) =>
    sheet.current?.open({
      title: t('request_failed'),
      items,
      footerInfo: t('should_you_have_any_questions_contact_support'),
      footerLinkText: t('should_you_have_any_questions_contact_support_link'),
      onAction: startOver,
    });
}

import { useTranslation } from 'react-i18next';
import { CommunicationFailedIcon } from '@/frames/CommunicationFailedIcon';
import { EmptyElement } from '@/frames/EmptyElement';

/** Shown when the server's answer can't be used. */
export function NoResult({ title }: { title?: string }) {
  const { t } = useTranslation();
  return <EmptyElement icon={<CommunicationFailedIcon />} title={title || t('something_went_wrong')} />;
}

import { useTranslation } from 'react-i18next';
import { CommunicationFailedIcon } from '@/frames/CommunicationFailedIcon';
import { EmptyElement } from '@/frames/EmptyElement';

/** In place of an answer of the server that nothing can be made of. */
export function NoResult({ title }: { title?: string }) {
  const { t } = useTranslation();
  return <EmptyElement icon={<CommunicationFailedIcon />} title={title || t('something_went_wrong')} />;
}

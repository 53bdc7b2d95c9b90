import { useTranslation } from 'react-i18next';
import type { Language } from '@/i18n/languages';

/** Only for screen readers. The translation tables hold no such text. */
const labels: Record<Language, string> = { am: 'Հետ', en: 'Back', ru: 'Назад' };

export function useBackLabel() {
  const { i18n } = useTranslation();
  return labels[i18n.language as Language] ?? labels.en;
}

import { useTranslation } from 'react-i18next';
import type { Language } from '@/i18n/languages';

/** Only screen readers speak it, so the tables that the app's texts come from don't have it. */
const labels: Record<Language, string> = { am: 'Հետ', en: 'Back', ru: 'Назад' };

export function useBackLabel() {
  const { i18n } = useTranslation();
  return labels[i18n.language as Language] ?? labels.en;
}

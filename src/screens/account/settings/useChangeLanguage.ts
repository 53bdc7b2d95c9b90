import i18n from '@/i18n/i18n';
import type { Language } from '@/i18n/languages';
import { useAppDispatch } from '@/store/hooks';
import { invalidateAppInit } from '@/store/invalidate';
import { userSetLanguage } from '@/store/userSlice';

/** Shows the app in another language from now on, and asks the server for its texts in it. */
export function useChangeLanguage() {
  const dispatch = useAppDispatch();

  return (language: Language) => {
    i18n.changeLanguage(language).catch((error) => console.error('Changing the language failed:', error));
    dispatch(userSetLanguage(language));
    invalidateAppInit();
  };
}

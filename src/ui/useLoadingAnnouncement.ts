import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSpoken } from './text/useSpoken';

/** In ms: shorter loading isn't announced. */
const PATIENCE = 1500;

/** If loading takes long on the screen in front, screen readers say so. Spread the result on the spinner. */
export function useLoadingAnnouncement(isLoading = true) {
  const { t } = useTranslation();
  const navigation = use(NavigationContext);
  const [isLong, setIsLong] = useState(false);
  const label = isLoading && isLong ? t('loading') : '';

  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsLong(navigation?.isFocused() !== false), PATIENCE);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isLoading, navigation]);

  return { ...useSpoken(label), accessibilityLabel: label || undefined };
}

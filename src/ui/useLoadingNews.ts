import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSpoken } from './text/useSpoken';

/** What is there sooner needs no words. */
const PATIENCE = 1500;

/**
 * Has screen readers say that something loads, if it takes long and is on the screen in front. What it gives belongs on
 * the spinner.
 */
export function useLoadingNews(isLoading = true) {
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

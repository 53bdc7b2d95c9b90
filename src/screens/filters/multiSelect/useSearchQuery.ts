import { useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';

const ANDROID_DELAY = 300;

/** The typed text, and the text to filter by: on Android, where long lists are slow, it follows a moment later. */
export function useSearchQuery() {
  const [search, setSearch] = useState('');
  const [query, setQuery] = useState('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    search,
    query,
    changeSearch: (text: string) => {
      setSearch(text);
      clearTimeout(timer.current);
      if (Platform.OS === 'android') timer.current = setTimeout(() => setQuery(text), ANDROID_DELAY);
      else setQuery(text);
    },
    clearSearch: () => {
      clearTimeout(timer.current);
      setSearch('');
      setQuery('');
    },
  };
}

import { useEffect, useRef, useState } from 'react';
import type { ViewProps } from 'react-native';
import { isWindowLeft } from '@/platform/isWindowLeft';

/**
 * The text in the search field above a list. Clearing it shows the whole list at once. Other text has to be sent; it
 * is dropped if people leave the field first. `searched` is the text that was last sent.
 */
export function useSearchField(searched: string, search: (text: string) => void) {
  /** What people have typed since they entered the field. */
  const [typed, setTyped] = useState<string>();
  const text = typed ?? searched;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** For the views that contain the field and its filter button: moving between them doesn't count as leaving. */
  const around: ViewProps = {
    onFocus: () => clearTimeout(timer.current),
    onBlur: (event) => {
      if (!isWindowLeft(event)) timer.current = setTimeout(() => setTyped(undefined));
    },
  };

  return {
    text,
    search,
    around,
    change: (next: string) => {
      setTyped(next);
      if (!next && searched) search('');
    },
    /** Call it before the filters open: they apply together with the text. */
    sendUnsent: () => {
      if (text !== searched) search(text);
    },
  };
}

export type SearchField = ReturnType<typeof useSearchField>;

import { useEffect, useRef, useState } from 'react';
import type { ViewProps } from 'react-native';
import { isWindowLeft } from '@/platform/isWindowLeft';

/**
 * The text in the search field above a list. Emptying the field shows the whole list at once; other text narrows the
 * list once people send it, and is dropped if they leave the field before that.
 *
 * `searched` is the text that the list is narrowed to. Spread `around` on the views that contain the field and its filter
 * button: moving between them doesn't count as leaving.
 */
export function useSearchField(searched: string, search: (text: string) => void) {
  /** What people have typed since they entered the field. */
  const [typed, setTyped] = useState<string>();
  const text = typed ?? searched;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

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
    /** For the filter button, as the filters apply together with the text. */
    sendUnsent: () => {
      if (text !== searched) search(text);
    },
  };
}

export type SearchField = ReturnType<typeof useSearchField>;

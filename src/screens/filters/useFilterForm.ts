import { useEffect, useEffectEvent, useRef } from 'react';
import { useGetSectionItemsQuery } from '@/api/endpoints/search';
import { useAppSelector } from '@/store/hooks';

/** Loads the form for a request, again at each opening and after each change of language. */
export function useFilterForm(request: Record<string, unknown>, isWanted = true) {
  const language = useAppSelector(({ user }) => user.language);
  const lastLanguage = useRef(language);
  const { currentData, isFetching, refetch } = useGetSectionItemsQuery(request, {
    refetchOnMountOrArgChange: true,
    skip: !isWanted,
  });

  const askAgain = useEffectEvent(() => {
    if (lastLanguage.current === language) return;
    lastLanguage.current = language;
    if (isWanted) refetch();
  });
  useEffect(() => askAgain(), [language]);

  return { reply: currentData, isFetching, askAgain: refetch };
}

import { useEffect, useEffectEvent, useRef } from 'react';
import { useGetSectionItemsQuery } from '@/api/endpoints/search';
import { useAppSelector } from '@/store/hooks';

/** The server's form for a request, asked for anew at every opening and in every language. */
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

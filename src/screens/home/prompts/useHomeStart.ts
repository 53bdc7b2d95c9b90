import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { getLanguageIndex } from '@/common/getLanguageIndex';
import { setAnalyticsUser } from '@/platform/analytics';
import type { Navigation } from '@/routing/openRoute';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { invalidateUserData } from '@/store/invalidate';
import { updateAppliedFiltersCount } from '@/store/myItemsListSlice';
import { resetSearchBar } from '@/store/searchSlice';
import { increaseSessionCount, userSetLanguage } from '@/store/userSlice';
import { checkForUpdate } from './checkForUpdate';

const SESSION_DELAY = 8000;
const FRESH_TIME = 10_000;

type AppInitRequest = { fulfilledTimeStamp?: number; refetch: () => void };

/** Runs start-up tasks when the home screen first opens; each visit resets the search. */
export function useHomeStart({ fulfilledTimeStamp = 0, refetch }: AppInitRequest) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<Navigation>();
  const isFocused = useIsFocused();
  const user = useAppSelector((state) => state.user);
  const isSetUp = !!user.nufComplete;
  const hasStarted = useRef(false);

  const start = useEffectEvent(() => {
    // Not needed if the reply to `getAppInit` has only just come.
    if (Date.now() - fulfilledTimeStamp > FRESH_TIME) refetch();
    if (user.userToken) invalidateUserData();
    dispatch(updateAppliedFiltersCount(0));

    // The stored language may be the server's number, from a sign-in reply.
    const language = getLanguageIndex(user.language) || 'am';
    if (language !== user.language) dispatch(userSetLanguage(language));

    const { id, email } = user.data ?? {};
    if (user.auth && id && email) setAnalyticsUser(String(id));

    // Not cleared: the session counts even if the screen has gone by then.
    setTimeout(() => dispatch(increaseSessionCount()), SESSION_DELAY);
  });

  useEffect(() => {
    if (!isFocused) return;
    dispatch(resetSearchBar());
    if (!hasStarted.current) start();
    hasStarted.current = true;
  }, [isFocused, dispatch]);

  useEffect(() => {
    if (isSetUp) checkForUpdate(navigation);
  }, [isSetUp, navigation]);
}

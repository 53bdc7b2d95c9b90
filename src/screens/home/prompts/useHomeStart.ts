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

/** What begins with the first look at the home screen, and what every return to it resets. */
export function useHomeStart({ fulfilledTimeStamp = 0, refetch }: AppInitRequest) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<Navigation>();
  const isFocused = useIsFocused();
  const user = useAppSelector((state) => state.user);
  const isSetUp = !!user.nufComplete;
  const hasStarted = useRef(false);

  const start = useEffectEvent(() => {
    // The reply to the start's own request may be there already.
    if (Date.now() - fulfilledTimeStamp > FRESH_TIME) refetch();
    if (user.userToken) invalidateUserData();
    dispatch(updateAppliedFiltersCount(0));

    // Sign-in replies bring the server's number of the language.
    const language = getLanguageIndex(user.language) || 'am';
    if (language !== user.language) dispatch(userSetLanguage(language));

    const { id, email } = user.data ?? {};
    if (user.auth && id && email) setAnalyticsUser(String(id));

    // Not cleared: the session counts even if the screen has gone by then.
    setTimeout(() => dispatch(increaseSessionCount()), SESSION_DELAY);
  });

  useEffect(() => {
    if (!isFocused) return;
    // Coming home leaves no search under way.
    dispatch(resetSearchBar());
    if (!hasStarted.current) start();
    hasStarted.current = true;
  }, [isFocused, dispatch]);

  useEffect(() => {
    if (isSetUp) checkForUpdate(navigation);
  }, [isSetUp, navigation]);
}

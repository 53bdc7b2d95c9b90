import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { addAppStateListener } from '@/platform/appState';
import { openAppSettings } from '@/platform/openAppSettings';
import { getPushPermission, type PushPermission } from '@/platform/push';
import { registerForPush } from '@/screens/auth/signIn/registerForPush';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setNotifAsked } from '@/store/userSlice';

/** Whether to invite to push messages, and the way to allow them. */
export function usePushInvitation() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const wasAsked = useAppSelector(({ user }) => user.notifAsked === 2);
  const [isWanted, setIsWanted] = useState(false);
  const permission = useRef<PushPermission>(undefined);

  const check = async () => {
    const before = permission.current;
    permission.current = await getPushPermission();
    const isGiven = permission.current === 'given';
    setIsWanted(!isGiven);
    // The sign-in registered only a device that was allowed to show messages then; the app may have closed since.
    if (isGiven && before !== 'given') await registerForPush();
  };
  const look = useEffectEvent(check);

  useEffect(() => {
    look();
    return addAppStateListener((state) => {
      if (state === 'active') look();
    });
  }, [isFocused]);

  return {
    isWanted,
    /** iPhones ask only once; after that, as on Android, the settings are the way. */
    allow: async () => {
      if (Platform.OS !== 'ios' || wasAsked || permission.current === 'refused') return openAppSettings();
      dispatch(setNotifAsked(2));
      await registerForPush();
      await check();
    },
  };
}

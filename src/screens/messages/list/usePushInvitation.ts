import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { addAppStateListener } from '@/platform/appState';
import { openAppSettings } from '@/platform/openAppSettings';
import { getPushPermission, type PushPermission } from '@/platform/push';
import { registerForPush } from '@/screens/auth/signIn/registerForPush';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setNotifAsked } from '@/store/userSlice';

/** Whether to ask people to allow push messages, and the function that does it. */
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
    // People may have allowed push messages since the sign-in, which registers only devices that allow them.
    if (isGiven && before !== 'given') await registerForPush();
  };
  const recheck = useEffectEvent(check);

  useEffect(() => {
    recheck();
    return addAppStateListener((state) => {
      if (state === 'active') recheck();
    });
  }, [isFocused]);

  return {
    isWanted,
    /** iPhones ask only once. After that, and on Android, people have to allow it in the system settings. */
    allow: async () => {
      if (Platform.OS !== 'ios' || wasAsked || permission.current === 'refused') return openAppSettings();
      dispatch(setNotifAsked(2));
      await registerForPush();
      await check();
    },
  };
}

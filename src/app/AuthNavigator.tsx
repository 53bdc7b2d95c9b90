import { useEffect } from 'react';
import { createStack } from '@/frames/createStack';
import { authRoutes } from '@/screens/auth/routes';
import { useAppDispatch } from '@/store/hooks';
import { clearAwaitingSignIn } from '@/store/temporaryConfigSlice';

const AuthStack = createStack(authRoutes, { isModal: true });

/** The sign-in screens. When they close, the app forgets the action that people had to sign in for. */
export function AuthNavigator() {
  const dispatch = useAppDispatch();

  useEffect(
    () => () => {
      dispatch(clearAwaitingSignIn());
    },
    [dispatch],
  );

  return <AuthStack />;
}

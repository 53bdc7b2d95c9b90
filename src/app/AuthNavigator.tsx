import { useEffect } from 'react';
import { createStack } from '@/frames/createStack';
import { authRoutes } from '@/screens/auth/routes';
import { useAppDispatch } from '@/store/hooks';
import { clearAwaitingSignIn } from '@/store/temporaryConfigSlice';

const AuthStack = createStack(authRoutes, { isModal: true });

/** The screens for signing in. Once they have closed, what people wanted to do after it is forgotten. */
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

/*
 * Reads the sign-in state from the store: an empty or absent token counts as signed out.
 */
import { useAppSelector } from '@/store/hooks';

export const useIsLoggedIn = () => useAppSelector(({ user }) => Boolean(user.userToken));

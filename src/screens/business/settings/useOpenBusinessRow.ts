/*
 * Maps the row names sent by the server to screens of the app. A name found in neither list does
 * nothing when pressed.
 */
import { useOpenRoute } from '@/routing/openRoute';
import { useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';

const screens = {
  my_account: 'UserSettingsScreen',
  business_info: 'UserBusinessInfoScreen',
  adpages: 'UserBusinessAdPagesScreen',
  business_page: 'UserBusinessPageScreen',
  hours: 'UserBusinessHoursScreen',
} as const;

/**
 * Object.hasOwn skips inherited keys, so a name like 'toString' isn't taken for a screen.
 */
const isScreen = (name: string): name is keyof typeof screens => Object.hasOwn(screens, name);

/**
 * These rows open the user's own profile, which needs a known id.
 */
const previews = ['my_business_page_preview', 'profile_preview'];

/** Opens what a row of the business settings names. */
export function useOpenBusinessRow() {
  const openRoute = useOpenRoute();
  const user = useAppSelector((state) => state.user);

  return ({ name, label }: { name: string; label: string }) => {
    const id = getUserId(user);
    if (isScreen(name)) openRoute(screens[name], { navigationTitle: label });
    else if (previews.includes(name) && id !== undefined) openRoute('UserInfoScreen', { id, user: { ...user, id } });
  };
}

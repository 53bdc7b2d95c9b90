import { CommonActions } from '@react-navigation/native';
import { userApi } from '@/api/endpoints/user';
import { reloadQuery } from '@/api/reloadQuery';
import type { AccountType } from '@/common/enums';
import type { Navigation } from '@/routing/openRoute';
import { invalidateUserDataAndAppInit } from '@/store/invalidate';
import { store } from '@/store/store';
import { setUserData } from '@/store/userSlice';

const { getAccountMenu, getAccountTypeForm } = userApi.endpoints;

/**
 * After a plan was bought: updates the account type, and returns to the account menu if people are still on this
 * screen. Without `navigation`, the plans stay open.
 */
export async function applyPlan(accountType?: AccountType, navigation?: Navigation) {
  store.dispatch(setUserData({ account_type: accountType }));
  await store.dispatch(reloadQuery(getAccountMenu, {}));
  invalidateUserDataAndAppInit();
  store.dispatch(reloadQuery(getAccountTypeForm, {}));

  // Opened from the settings, there is no account menu to return to.
  const hasMenu = navigation?.getState()?.routeNames.includes('AccountScreen');
  if (hasMenu && navigation?.isFocused()) {
    navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'AccountScreen' }] }));
  }
}

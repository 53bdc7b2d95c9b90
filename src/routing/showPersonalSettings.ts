import { CommonActions } from '@react-navigation/native';
import { navigationRef } from './navigationRef';

/** Closes everything and opens the profile settings, which show the verification. */
export function showPersonalSettings() {
  const account = { routes: [{ name: 'AccountScreen' }, { name: 'UserSettingsScreen' }], index: 1 };
  const tabs = { routes: [{ name: 'AccountTab', state: account }] };
  navigationRef.dispatch(CommonActions.reset({ routes: [{ name: 'TabsNavigator', state: tabs }] }));
}

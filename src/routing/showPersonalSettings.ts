import { CommonActions } from '@react-navigation/native';
import { navigationRef } from './navigationRef';

/** The profile, where the verification is put on show; nothing else stays open. */
export function showPersonalSettings() {
  const account = { routes: [{ name: 'AccountScreen' }, { name: 'UserSettingsScreen' }], index: 1 };
  const tabs = { routes: [{ name: 'AccountTab', state: account }] };
  navigationRef.dispatch(CommonActions.reset({ routes: [{ name: 'TabsNavigator', state: tabs }] }));
}

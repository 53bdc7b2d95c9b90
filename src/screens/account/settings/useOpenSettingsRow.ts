/*
 * Turns the key of a menu row into a screen of `SettingsNavigator`. The server supplies only the
 * key and the title, and the targets are fixed here. The three help rows share one screen and
 * differ by topic.
 */
import { useTranslation } from 'react-i18next';
import type { SettingsMenuRow } from '@/api/endpoints/SettingsMenuData';
import { useOpenRoute } from '@/routing/openRoute';

/** Help topics by row, with their titles for a row that has none. */
const topics = {
  tos: { id: 14, title: 'tos_help_title' },
  rules: { id: 30, title: 'rules_help_title' },
  moderation: { id: 12, title: 'moderation_of_ads' },
} as const;

/** Opens the screen behind a row of the settings menu. */
export function useOpenSettingsRow() {
  const { t } = useTranslation();
  const openRoute = useOpenRoute();

  return ({ key, title }: SettingsMenuRow) => {
    switch (key) {
      case 'phone':
        return openRoute('SettingsNavigator', { screen: 'UserContactsScreen' });
      case 'notificationSettings':
        return openRoute('SettingsNavigator', { screen: 'UserNotificationsOptionsScreen' });
      case 'blockedUsers':
        return openRoute('SettingsNavigator', { screen: 'BlockedUsersScreen' });
      case 'loginSecurity':
        return openRoute('SettingsNavigator', {
          screen: 'UserAccountMenuScreen',
          params: { navigationTitle: title ?? '' },
        });
      case 'help':
        return openRoute('SettingsNavigator', { screen: 'HelpIndexScreen' });
      // Unlike `??` above, `||` also replaces an empty title: a `rules` row without one opens
      // topic 30 under the translated `rules_help_title`.
      case 'tos':
      case 'rules':
      case 'moderation':
        return openRoute('SettingsNavigator', {
          screen: 'HelpTopicScreen',
          params: { id: topics[key].id, navigationTitle: title || t(topics[key].title) },
        });
      // A key that has no case here leaves the person on the menu.
      default:
        console.warn(`Unhandled navigation key: ${key}`);
    }
  };
}

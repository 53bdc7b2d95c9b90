/*
 * Checks the translation between site paths and navigation state in both directions, and which
 * URLs count as the site's own.
 */
import { settings } from '@/settings';
import { getPathFromState, getPathOfSite, getStateFromPath, readPath } from './links';

// "a%2Fb" stays one id because the path is split before it is decoded. A lone "%" can't be
// decoded, so it leads nowhere, like a path with a part too many or too few.
test.each([
  ['', { tab: 'HomeTab' }],
  ['/', { tab: 'HomeTab' }],
  ['/messages', { tab: 'MessagesTab' }],
  ['saved-items/', { tab: 'SavedItemsTab' }],
  ['/account?screen=DeleteAccountVerification&params=x#top', { tab: 'AccountTab' }],
  ['/write-review/7?closeFct=alert', { reviewOf: '7' }],
  ['/write-review/a%2Fb', { reviewOf: 'a/b' }],
  ['/write-review/%', undefined],
  ['/write-review', undefined],
  ['/messages/7', undefined],
  ['/SettingsNavigator', undefined],
])('the path "%s" leads to %j', (path, target) => expect(readPath(path)).toEqual(target));

test('only addresses of the site itself are followed', () => {
  const { siteOrigin } = settings;
  expect(getPathOfSite(`${siteOrigin}/messages`)).toBe('/messages');
  expect(getPathOfSite(`${siteOrigin.replace('://', '://www.')}?x`)).toBe('?x');
  // Begins with the origin too, but a "." follows it instead of "/", "?", "#" or the end, so it is
  // another host.
  expect(getPathOfSite(`${siteOrigin}.other.example/messages`)).toBeUndefined();
  expect(getPathOfSite('kelvo://messages')).toBeUndefined();
});

test('the browser shows the paths of links and nothing of the parameters', () => {
  for (const path of ['/', '/account', '/write-review/a%2Fb']) {
    expect(getPathFromState(getStateFromPath(path) ?? { routes: [] })).toBe(path);
  }
  // Index 3 picks MessagesTab, whose path is expected even though another screen lies over the
  // tabs.
  const tabs = {
    name: 'TabsNavigator',
    state: { index: 3, routes: ['HomeTab', 'SavedItemsTab', 'ItemAddTab', 'MessagesTab'].map((name) => ({ name })) },
  };
  const over = { name: 'DeleteAccountVerification', params: { password: 'secret' } };
  expect(getPathFromState({ routes: [tabs, over] })).toBe('/messages');
});

import { navigateBackToOriginalRoute } from './navigateBackToOriginalRoute';
import type { Navigation } from './openRoute';

const settings = { name: 'UserSettingsScreen', key: 'settings-1' };
const review = { name: 'WriteReviewScreen', key: 'review-1', params: { id: 7 } };

const stack = {
  type: 'stack',
  key: 'main',
  index: 1,
  routeNames: ['TabsNavigator', 'AuthNavigator', 'WriteReviewScreen'],
  routes: [
    { name: 'TabsNavigator', key: 'tabs', state: { routes: [{ name: 'AccountTab', state: { routes: [settings] } }] } },
    { name: 'AuthNavigator', key: 'auth' },
  ],
};

test.each([
  ['no origin', undefined, { type: 'GO_BACK' }],
  ['an origin that lies beneath', settings, { type: 'GO_BACK' }],
  [
    'an origin whose place the sign-in took',
    review,
    { type: 'REPLACE', source: 'auth', payload: { name: review.name, params: review.params } },
  ],
])('leaves the sign-in for %s', (_, originalRoute, action) => {
  const dispatch = jest.fn();
  const parent = { dispatch, getState: () => stack, getParent: () => undefined };
  navigateBackToOriginalRoute({ getParent: () => parent } as unknown as Navigation, { originalRoute });
  expect(dispatch).toHaveBeenCalledTimes(1);
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining(action));
});

/*
 * Runs the function against a hand-made parent navigation and looks at the one action it
 * dispatches. The sign-in lies on top of the tabs, so going back is right only if the original
 * route is still somewhere beneath.
 */
import { navigateBackToOriginalRoute } from './navigateBackToOriginalRoute';
import type { Navigation } from './openRoute';

/**
 * Lies two levels down inside the tabs, so it is found only by searching nested states.
 */
const settings = { name: 'UserSettingsScreen', key: 'settings-1' };
/**
 * Its key is nowhere in `stack`, so the route has to be opened anew.
 */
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
  ['without a route to return to', undefined, { type: 'GO_BACK' }],
  ['to a route that is still open beneath', settings, { type: 'GO_BACK' }],
  [
    'to a route that the sign-in replaced',
    review,
    { type: 'REPLACE', source: 'auth', payload: { name: review.name, params: review.params } },
  ],
])('leaves the sign-in %s', (_, originalRoute, action) => {
  const dispatch = jest.fn();
  const parent = { dispatch, getState: () => stack, getParent: () => undefined };
  navigateBackToOriginalRoute({ getParent: () => parent } as unknown as Navigation, { originalRoute });
  // Going back and replacing must not both happen: that would leave one screen too many.
  expect(dispatch).toHaveBeenCalledTimes(1);
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining(action));
});

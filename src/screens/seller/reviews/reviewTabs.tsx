/*
 * Defines the review tabs as routes with a title key and a component, whose module is imported
 * through a function given to lazyScreen, not when this list is loaded.
 */
import { lazyScreen } from '@/frames/lazyScreen';
import type { RouteList } from '@/routing/routeList';

/**
 * `undefined` means that a tab takes no route parameters.
 */
export type ReviewTabRoutes = {
  MySuggestedReviewsScreen: undefined;
  MyReceivedReviewsScreen: undefined;
  MyLeftReviewsScreen: undefined;
};

/** Three tabs: people to review, reviews received, reviews written. */
export const reviewTabs: RouteList<ReviewTabRoutes> = {
  MySuggestedReviewsScreen: {
    component: lazyScreen(() => import('./MySuggestedReviewsScreen')),
    title: 'review_suggestions',
  },
  MyReceivedReviewsScreen: {
    component: lazyScreen(() => import('./MyReceivedReviewsScreen')),
    title: 'received_reviews',
  },
  MyLeftReviewsScreen: { component: lazyScreen(() => import('./MyLeftReviewsScreen')), title: 'left_reviews' },
};

import { lazy } from 'react';
import type { RouteList } from '@/routing/routeList';

export type ReviewTabRoutes = {
  MySuggestedReviewsScreen: undefined;
  MyReceivedReviewsScreen: undefined;
  MyLeftReviewsScreen: undefined;
};

/** Whom to review, the reviews about oneself, and those that one wrote. */
export const reviewTabs: RouteList<ReviewTabRoutes> = {
  MySuggestedReviewsScreen: {
    component: lazy(() => import('./MySuggestedReviewsScreen')),
    title: 'review_suggestions',
  },
  MyReceivedReviewsScreen: { component: lazy(() => import('./MyReceivedReviewsScreen')), title: 'received_reviews' },
  MyLeftReviewsScreen: { component: lazy(() => import('./MyLeftReviewsScreen')), title: 'left_reviews' },
};

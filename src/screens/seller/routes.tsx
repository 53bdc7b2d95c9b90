import { lazy } from 'react';
import { TitledPage } from '@/frames/TitledPage';
import type { RouteList } from '@/routing/routeList';
import type { Id } from '@/routing/routeParams';

type Seller = { id: Id; name?: string; isBusinessUser?: boolean };

type SellerRoutes = {
  /** `id` is a business's short name where the opener has no more. */
  UserInfoScreen: { id: Id; user: Seller; srt?: Id };
  BusinessPageHoursScreen: object;
  UserReviewsScreen: { id?: Id; user: Seller };
};

type ReviewRoutes = {
  WriteReviewScreen: { id?: Id; itemId?: string; closeFct?: () => void; useHorizontalTransition?: boolean };
  WriteReviewReplyScreen: { id: Id; user?: Seller; dismissAction?: () => void };
};

type MyReviewsRoutes = {
  MyReviewsMenuScreen: object | undefined;
  MyReceivedReviewsScreen: undefined;
  MyLeftReviewsScreen: undefined;
  MySuggestedReviewsScreen: undefined;
};

declare module '@/routing/routeParams' {
  interface RouteParams extends SellerRoutes, ReviewRoutes, MyReviewsRoutes {}
}

/** A seller's pages, which cover the tabs. */
export const sellerRoutes: RouteList<SellerRoutes> = {
  UserInfoScreen: { component: TitledPage, key: ({ id }) => `UserInfoScreen${id}` },
  BusinessPageHoursScreen: { component: TitledPage },
  UserReviewsScreen: { component: TitledPage, key: ({ user }) => `UserReviewsScreen${user.id}` },
};

export const reviewRoutes: RouteList<ReviewRoutes> = {
  WriteReviewScreen: {
    component: lazy(() => import('./WriteReviewScreen')),
    title: 'review',
    opening: ({ useHorizontalTransition }) => (useHorizontalTransition ? 'right' : 'bottom'),
  },
  WriteReviewReplyScreen: { component: TitledPage, title: 'review' },
};

export const myReviewsRoutes: RouteList<MyReviewsRoutes> = {
  MyReviewsMenuScreen: { component: TitledPage, title: 'reviews' },
  MyReceivedReviewsScreen: { component: TitledPage, title: 'received_reviews' },
  MyLeftReviewsScreen: { component: TitledPage, title: 'left_reviews' },
  MySuggestedReviewsScreen: { component: TitledPage, title: 'review_suggestions' },
};

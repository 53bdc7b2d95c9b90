/*
 * Describes the screens around sellers and reviews: which parameters they take, and how they are
 * loaded, titled, keyed and opened. The parameter types serve both the exported route lists and
 * the app-wide `RouteParams`, so a new route needs its type and its entry under the same name.
 */
import type { Id } from '@/api/replies';
import { lazyScreen } from '@/frames/lazyScreen';
import type { InnerRoute, RouteList } from '@/routing/routeList';
import { type ReviewTabRoutes, reviewTabs } from './reviews/reviewTabs';

type Seller = { id: Id; name?: string; isBusinessUser?: boolean };

type SellerRoutes = {
  /** `id` may be a business's short name. */
  UserInfoScreen: { id: Id; user: Seller; srt?: Id };
  BusinessPageHoursScreen: { id: Id };
  UserReviewsScreen: { id?: Id; user: Seller };
};

type ReviewRoutes = {
  WriteReviewScreen: { id?: Id; itemId?: string; closeFct?: () => void; useHorizontalTransition?: boolean };
  /** `onReplied` gets the text of an accepted reply. */
  WriteReviewReplyScreen: { id: Id; onReplied?: (reply: string) => void };
};

type MyReviewsRoutes = ReviewTabRoutes & { MyReviewsMenuScreen: InnerRoute<ReviewTabRoutes> | undefined };

/**
 * Adds these routes to the interface of that module. This works because the imports above make the
 * file a module itself; otherwise the block would declare a new one.
 */
declare module '@/routing/routeParams' {
  interface RouteParams extends SellerRoutes, ReviewRoutes, MyReviewsRoutes {}
}

/** A seller's pages, which cover the tabs. */
export const sellerRoutes: RouteList<SellerRoutes> = {
  UserInfoScreen: {
    component: lazyScreen(() => import('./page/UserInfoScreen')),
    key: ({ id }) => `UserInfoScreen${id}`,
  },
  BusinessPageHoursScreen: { component: lazyScreen(() => import('./premium/BusinessPageHoursScreen')) },
  UserReviewsScreen: {
    component: lazyScreen(() => import('./reviews/UserReviewsScreen')),
    // Uses `user.id`, since `id` may be missing here while `user` is required.
    key: ({ user }) => `UserReviewsScreen${user.id}`,
  },
};

export const reviewRoutes: RouteList<ReviewRoutes> = {
  WriteReviewScreen: {
    component: lazyScreen(() => import('./reviews/WriteReviewScreen')),
    title: 'review',
    key: ({ id }) => `WriteReviewScreen${id}`,
    // Without the parameter, the screen opens from the bottom.
    opening: ({ useHorizontalTransition }) => (useHorizontalTransition ? 'right' : 'bottom'),
  },
  WriteReviewReplyScreen: { component: lazyScreen(() => import('./reviews/WriteReviewReplyScreen')), title: 'review' },
};

/**
 * The tabs are listed twice, inside the menu screen and as routes of their own, so they can be
 * opened either way.
 */
export const myReviewsRoutes: RouteList<MyReviewsRoutes> = {
  MyReviewsMenuScreen: {
    component: lazyScreen(() => import('./reviews/MyReviewsMenuScreen')),
    title: 'reviews',
    routes: reviewTabs,
  },
  ...reviewTabs,
};

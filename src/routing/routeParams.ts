/**
 * Every route of the app with the type of its parameters. Each area adds its own from its `routes.tsx`:
 *
 *   declare module '@/routing/routeParams' { interface RouteParams extends CouponRoutes {} }
 */
export interface RouteParams {}

export type RouteName = keyof RouteParams & string;

/** The title that the caller of `openRoute` gives to the screen. */
export type Titled = { navigationTitle?: string };

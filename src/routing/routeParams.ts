/**
 * Every route of the app with the type of its parameters. Each area adds its own from its `routes.tsx`:
 *
 *   declare module '@/routing/routeParams' { interface RouteParams extends CouponRoutes {} }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RouteParams {}

export type RouteName = keyof RouteParams & string;

/*
 * Opens the screen of a post, or of one's own post, through `openRoute`. The other parameters are
 * spread last, so an `item` among them wins over the argument.
 */
import { type Navigation, openRoute } from './openRoute';
import type { RouteParams } from './routeParams';

type Post = RouteParams['ItemViewScreen'];
type MyPost = RouteParams['MyItemViewScreen'];

export const showPost = (navigation: Navigation, item: Post['item'], params?: Post) =>
  openRoute(navigation, 'ItemViewScreen', { item, ...params });

export const showMyPost = (navigation: Navigation, item: MyPost['item'], params: MyPost) =>
  openRoute(navigation, 'MyItemViewScreen', { item, ...params });

/*
 * Maps the action name that comes with a notification to a function that opens a screen. The small
 * builders below make these functions in advance, and the table pairs them with names; a press
 * then supplies the navigation and the ad's id. An action passes through
 * navigateToNotificationAction, which first tries the announcement handler and then the table.
 */
import type { Id } from '@/api/replies';
import { MyAdsTabsEnum, type NotificationActionType, PromotionType } from '@/common/enums';
import { type Navigation, openRoute, type ParamsOf } from '@/routing/openRoute';
import type { RouteName } from '@/routing/routeParams';
import type { MyAdsRedirect } from '@/screens/my-ads/routes';

/**
 * Ways that have no use for the ad's id simply don't take it.
 */
type Way = (navigation: Navigation, itemId?: Id) => void;

/**
 * Fixes the screen and its params when the table is built. The tuple type ties the params to the
 * route name, so a wrong pair doesn't compile.
 */
const to =
  <Name extends RouteName>(...place: [name: Name, ...ParamsOf<Name>]): Way =>
  (navigation) =>
    openRoute(navigation, ...place);

/**
 * Opens a tab of My ads without passing on an ad, even if the notification names one.
 */
const toMyAds = (screen: MyAdsTabsEnum) => to('MyItemsTabScreen', { screen });

/** Opens My ads with the notification's ad, and starts what it asks for. */
const toMyAd =
  (what: MyAdsRedirect & { screen?: MyAdsTabsEnum } = {}): Way =>
  (navigation, itemId) =>
    openRoute(navigation, 'MyItemsTabScreen', { redirectTo: MyAdsTabsEnum.ActiveTab, ...what, itemId });

/**
 * The order of the spread in toMyAd counts: redirectTo is ActiveTab unless an entry gives its own,
 * as draft_post_expiring does with DraftTab, and itemId comes last, so an entry can't replace it.
 * Promotions give no redirectTo and therefore go to ActiveTab.
 */
const toPromotion = (promotionType: PromotionType) => toMyAd({ shouldPromote: true, promotionType });

const { ActiveTab, InactiveTab, DraftTab, RejectedTab } = MyAdsTabsEnum;

/** Missing actions are about orders, which this app doesn't have. */
const ways: Partial<Record<NotificationActionType, Way>> = {
  myads: toMyAds(ActiveTab),
  autorenew_activated: toMyAds(ActiveTab),
  archivedads: toMyAds(InactiveTab),
  inactiveads: toMyAds(InactiveTab),
  rejectedtab: toMyAds(RejectedTab),
  edited_post_rejected_details: toMyAd({ screen: ActiveTab, showEditedRejectedItem: true }),
  republish_prompt: toMyAd({ screen: ActiveTab, shouldShowRepublishBottomSheet: true }),
  republish_expired_ad: toMyAd({ shouldShowRepublishBottomSheet: true }),
  autorenew_ended: toMyAd(),
  renew_now: toMyAd(),
  draft_post_expiring: toMyAd({ screen: DraftTab, redirectTo: DraftTab, shouldEditItem: true }),
  promote_ad: toPromotion(PromotionType.TOP),
  promote_ad_homepage: toPromotion(PromotionType.HOMEPAGE),
  promote_ad_label: toPromotion(PromotionType.LABEL),
  postanad: to('ItemAddTab'),
  welcome: to('ItemAddTab'),
  bundles: to('MyBundlesListScreen'),
  business_bundles: to('MyBundlesListScreen'),
  business: to('SettingsNavigator', { screen: 'UserBusinessSettingsScreen' }),
  company_verification_submitted: to('SettingsNavigator', { screen: 'UserBusinessSettingsScreen' }),
  company_verification_approved: to('SettingsNavigator', { screen: 'UserBusinessSettingsScreen' }),
  company_verification_rejected: to('SettingsNavigator', { screen: 'ContactSupportScreen' }),
  profile: to('SettingsNavigator', { screen: 'UserSettingsScreen' }),
  prolong_premium_prompt: to('SettingsNavigator', { screen: 'UserAccountSelectionScreen' }),
  myreviews: to('MyReviewsMenuScreen', { screen: 'MyReceivedReviewsScreen' }),
  myleftreviews: to('MyReviewsMenuScreen', { screen: 'MyLeftReviewsScreen' }),
  my_payments_notification_cta_text: to('AccountTab', { screen: 'UserPaymentsScreen' }),
  see_feature_announcement: to('UserBusinessScreen'),
};

/**
 * Optional, since the handler comes from a hook that this plain function can't call itself.
 */
type Handlers = { openFeatureAnnouncementById?: (id: Id) => void };

/** Opens the screen for a notification's button; actions that this version doesn't know do nothing. */
export function navigateToNotificationAction(
  navigation: Navigation,
  action: string,
  objectId?: Id,
  { openFeatureAnnouncementById }: Handlers = {},
) {
  // Without a handler or an objectId this falls through to the table, where the same action opens
  // UserBusinessScreen.
  if (action === 'see_feature_announcement' && openFeatureAnnouncementById && objectId)
    return openFeatureAnnouncementById(objectId);
  // The name is any string at run time. Looking at own keys only keeps a name such as "toString"
  // from finding a function inherited from Object.prototype and calling it.
  if (Object.hasOwn(ways, action)) ways[action as NotificationActionType]?.(navigation, objectId);
}

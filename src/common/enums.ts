/** The app's enums. Values that are sent to the server, or come from it, are the server's own. */

export const AccountType = { INDIVIDUAL: 0, PROFESSIONAL: 1, BUSINESS: 2 } as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];

/** The server sends the type as a string or a number: compare it as a string. */
export const AccountBanType = { Ban: '1' } as const;
export type AccountBanType = (typeof AccountBanType)[keyof typeof AccountBanType];

export const AdStatus = { Deleted: 9, Deactivated: 10 } as const;
export type AdStatus = (typeof AdStatus)[keyof typeof AdStatus];

export const AdTypeEnum = { ACTIVE: 0, DRAFT: 1, INACTIVE: 2, PENDING: 3, REJECTED: 4 } as const;
export type AdTypeEnum = (typeof AdTypeEnum)[keyof typeof AdTypeEnum];

export const BundlesStatusEnum = { ACTIVE: 0, EXPIRED: 2 } as const;
export type BundlesStatusEnum = (typeof BundlesStatusEnum)[keyof typeof BundlesStatusEnum];

export const BusinessVerificationStatus = {
  APPROVED: 'Approved',
  NEEDS_VERIFICATION: 'NeedsVerification',
  DRAFT: 'Draft',
  SUBMITTED: 'Submitted',
  REJECTED: 'Rejected',
} as const;
export type BusinessVerificationStatus = (typeof BusinessVerificationStatus)[keyof typeof BusinessVerificationStatus];

export const CardHighlightEnum = { None: 0, Premium: 1, Bonus: 2 } as const;
export type CardHighlightEnum = (typeof CardHighlightEnum)[keyof typeof CardHighlightEnum];

export const CardSizeEnum = { LARGE: 'large', SMALL: 'small' } as const;
export type CardSizeEnum = (typeof CardSizeEnum)[keyof typeof CardSizeEnum];

export const ComboPlans = {
  TOP_BOOST: 'top_boost',
  FULL_BOOST: 'full_boost',
  ULTIMATE_BOOST: 'ultimate_boost',
} as const;
export type ComboPlans = (typeof ComboPlans)[keyof typeof ComboPlans];

export const CompanyVerificationSource = { NewCars: 'new-cars' } as const;
export type CompanyVerificationSource = (typeof CompanyVerificationSource)[keyof typeof CompanyVerificationSource];

export const CompanyVerificationState = {
  PENDING: 'pending',
  VERIFIED: 'verified',
  REJECTED: 'rejected',
  NEEDS_UPGRADE: 'needs_upgrade',
  NEEDS_VERIFICATION: 'needs_verification',
} as const;
export type CompanyVerificationState = (typeof CompanyVerificationState)[keyof typeof CompanyVerificationState];

export const Duration = { THREE_DAYS: 3, SEVEN_DAYS: 7, FOURTEEN_DAYS: 14 } as const;
export type Duration = (typeof Duration)[keyof typeof Duration];

export const EditedAdStatus = { Rejected: 'reject', Alert: 'alert', Success: 'success' } as const;
export type EditedAdStatus = (typeof EditedAdStatus)[keyof typeof EditedAdStatus];

/** The state of a business's place on the homepage. */
export const HomepagePlacementStatus = {
  IN_REVIEW: 'PENDING',
  REJECTED: 'REJECTED',
  PLACED: 'ACTIVE',
  APPROVED: 'APPROVED',
} as const;
export type HomepagePlacementStatus = (typeof HomepagePlacementStatus)[keyof typeof HomepagePlacementStatus];

export const ImIDConsentAction = { ACCEPT: 'accept', DECLINE: 'decline' } as const;
export type ImIDConsentAction = (typeof ImIDConsentAction)[keyof typeof ImIDConsentAction];

export const ImIDResult = {
  Success: 1,
  Canceled: 2,
  UserNotFound: 3,
  ServerError: 4,
  Processing: 5,
  PhoneNumberAlreadyAttached: 6,
} as const;
export type ImIDResult = (typeof ImIDResult)[keyof typeof ImIDResult];

export const ImIDVerificationStatus = {
  VERIFY: 'verify',
  VERIFIED: 'verified',
  ACTIVATE: 'activate',
  INFO: 'info',
} as const;
export type ImIDVerificationStatus = (typeof ImIDVerificationStatus)[keyof typeof ImIDVerificationStatus];

export const MapMode = { All: 0, StreetOnly: 1 } as const;
export type MapMode = (typeof MapMode)[keyof typeof MapMode];

/** The lists in My ads, by the names of their routes. */
export const MyAdsTabsEnum = {
  ActiveTab: 'MyActiveItemsScreen',
  InactiveTab: 'MyInactiveItemsScreen',
  DraftTab: 'MyDraftItemsScreen',
  PendingTab: 'MyPendingItemsScreen',
  RejectedTab: 'MyRejectedItemsScreen',
} as const;
export type MyAdsTabsEnum = (typeof MyAdsTabsEnum)[keyof typeof MyAdsTabsEnum];

export const NotificationIcon = {
  Success: 'notif_success',
  Warning: 'notif_error',
  Info: 'notif_check',
  Expired: 'notif_time',
} as const;
export type NotificationIcon = (typeof NotificationIcon)[keyof typeof NotificationIcon];

export const PaymentMethodEnum = { IDRAM: 'idram', TELCELL: 'telcell' } as const;
export type PaymentMethodEnum = (typeof PaymentMethodEnum)[keyof typeof PaymentMethodEnum];

/** In the order in which the promotion screen lists them. */
export const PromotionType = { TOP: 'top', HOMEPAGE: 'homepage', LABEL: 'label' } as const;
export type PromotionType = (typeof PromotionType)[keyof typeof PromotionType];

export const RenewPurchaseMethodEnum = { NOW: 'now', LATER: 'later' } as const;
export type RenewPurchaseMethodEnum = (typeof RenewPurchaseMethodEnum)[keyof typeof RenewPurchaseMethodEnum];

/** Screens that the server names by number. */
export const ScreensEnum = { MyItemsScreen: 1, HomeScreen: 2, PartnerLoginScreen: 3 } as const;
export type ScreensEnum = (typeof ScreensEnum)[keyof typeof ScreensEnum];

/** Positions of the bottom tabs. */
export const TabsEnum = { HomeTab: 0, SavedItemsTab: 1, ItemAddTab: 2, MessagesTab: 3, AccountTab: 4 } as const;
export type TabsEnum = (typeof TabsEnum)[keyof typeof TabsEnum];

/** The parts of a resume that have entries. */
export const ResumeItemType = { Job: 1, Education: 2, Language: 3 } as const;
export type ResumeItemType = (typeof ResumeItemType)[keyof typeof ResumeItemType];

export const VerificationType = {
  IMID_VERIFICATION: 'imid_verification',
  COMPANY_VERIFICATION: 'company_verification',
} as const;
export type VerificationType = (typeof VerificationType)[keyof typeof VerificationType];

export const CurrencyType = { AMD: 0, USD: 1, EUR: 2, RUB: 3 } as const;
export type CurrencyType = (typeof CurrencyType)[keyof typeof CurrencyType];

/** Sign by currency code; a code that is not listed has none. */
export const CurrencySymbol: Partial<Record<number, string>> = {
  [CurrencyType.AMD]: '֏',
  [CurrencyType.USD]: '$',
  [CurrencyType.EUR]: '€',
  [CurrencyType.RUB]: '₽',
};

/** Interface language to the locale in which dates are written. */
export const LANGUAGES = { am: 'hy-am', ru: 'ru', en: 'en' } as const;

/** What a notification or push message asks the app to open. */
export const NotificationActionType = {
  Ads: 'myads',
  ArchivedAds: 'archivedads',
  PostAnAd: 'postanad',
  EditedPostRejectedDetails: 'edited_post_rejected_details',
  Bundles: 'bundles',
  Business: 'business',
  BuyerOrderCreated: 'buyer_order_created',
  BuyerOrderFulfilled: 'buyer_order_fulfilled',
  BuyerOrderPickedUp: 'buyer_order_picked_up',
  BuyerOrderPriceNegotiationAccepted: 'buyer_order_price_negotiation_accepted',
  BuyerOrderPriceNegotiationRejected: 'buyer_order_price_negotiation_rejected',
  BuyerOrderPriceNegotiationExpired: 'buyer_order_price_negotiation_expired',
  BuyerOrderRejected: 'buyer_order_rejected',
  BuyerOrderCashback: 'buyer_order_cashback',
  InactiveAds: 'inactiveads',
  LeftReviews: 'myleftreviews',
  Profile: 'profile',
  RejectedTab: 'rejectedtab',
  Reviews: 'myreviews',
  SellerApplicationApproved: 'seller_application_approved',
  MyPayments: 'my_payments_notification_cta_text',
  SellerApplicationSubmitted: 'seller_application_submitted',
  SellerApplicationRejected: 'seller_application_rejected',
  SellerOrderCreated: 'seller_order_created',
  SellerOrderDelivered: 'seller_order_delivered',
  SellerOrderPickedUp: 'seller_order_picked_up',
  SellerOrderPriceNegotiationPending: 'seller_order_price_negotiation_pending',
  SellerOrderCanWithdraw: 'seller_order_can_withdraw',
  Welcome: 'welcome',
  BusinessBundles: 'business_bundles',
  ProlongPremium: 'prolong_premium_prompt',
  FeatureAnnouncement: 'see_feature_announcement',
  CompanyVerificationSubmitted: 'company_verification_submitted',
  CompanyVerificationApproved: 'company_verification_approved',
  CompanyVerificationRejected: 'company_verification_rejected',
  RepublishPrompt: 'republish_prompt',
  RepublishPromptExpiredAd: 'republish_expired_ad',
  AutorenewActivated: 'autorenew_activated',
  AutorenewEnded: 'autorenew_ended',
  RenewNow: 'renew_now',
  DraftPostExpiring: 'draft_post_expiring',
  PromoteAd: 'promote_ad',
  PromoteAdHomepage: 'promote_ad_homepage',
  PromoteAdLabel: 'promote_ad_label',
} as const;
export type NotificationActionType = (typeof NotificationActionType)[keyof typeof NotificationActionType];

import type { Service } from './call';

const done = () => ({ ok: 1, success: 1 });
const empty = () => ({});

const answers = (reply: Service[string], ...methods: string[]): Service =>
  Object.fromEntries(methods.map((method) => [method, reply]));

/** The least that is valid, for methods whose screens don't exist yet. */
export const leastReplies: Record<string, Service> = {
  Analytics: {
    ...answers(done, 'pushNotificationClicked'),
  },
  Item: {
    ...answers(empty, 'getNeighbors'),
  },
  User: {
    ...answers(nothing, 'getActiveSessionList', 'getBlockedUsers', 'getBusinessBundles'),
    ...answers(
      nothing,
      'getActiveSessionList',
      'getBlockedUsers',
      'getBusinessBundles',
      'getLeftReviews',
      'getReceivedReviews',
      'getReviewSuggestions',
      'getReviews',
    ),
    ...answers(
      done,
      'deleteDestroyAccount',
      'deleteResumeItem',
      'logoutSession',
      'saveNotificationSettings',
      'activateItem',
      'deactivateItem',
      'deleteItem',
      'deleteResumeItem',
      'republishItem',
      'saveSettings',
      'sendDeleteAccountConfirmCode',
      'unblockUser',
      'sendReview',
      'sendReviewReply',
      'updateAddBundleParams',
      'verify',
    ),
    ...answers(done, 'activateItem', 'deactivateItem', 'deleteItem', 'deleteResumeItem', 'republishItem'),
    ...answers(
      empty,
      'getBusinessChartData',
      'getBusinessInfo',
      'getBusinessInfoStats',
      'getBusinessSettingsMenu',
      'getEmployerInfo',
      'getItemStats',
      'getItemRepublishPrice',
      'getNotificationSettings',
      'getProfileData',
      'getResume',
      'getSettings',
      'getUserAccountMenu',
      'getUserDeleteAccountInfo',
      'resendDeleteAccountConfirmCode',
      'getResume',
      'itemRenewForm',
    ),
  },
  Help: {
    ...answers(empty, 'getIndex'),
  },
  Notification: {
    ...answers(done, 'createToken', 'deleteToken'),
  },
};

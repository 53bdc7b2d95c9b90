import { termOf } from '../ads/adTerm';
import { type ListName, ownAdsIn } from '../ads/ownAds';
import { announcements } from '../catalogue/announcements';
import { categoryById } from '../catalogue/categories';
import { type Call, page, type Service, text } from '../common/call';
import type { Ad, Subject } from '../common/state';
import { day } from '../common/written';
import { me } from '../people/me';

/** The id of what a notification is about. */
function find(call: Call, about: Subject, adId?: number) {
  if (about === 'announcement') return announcements[0].id;
  // The app shows these ads in any state. But only active ads can be renewed, and only drafts continued.
  if (adId && about !== 'active' && about !== 'draft') return adId;
  const [list, fits] = subjects[about];
  return ownAdsIn(call, list).find((ad) => (adId ? ad.id === adId : fits(ad)))?.id;
}

/** The title of the ad in a notification; its category for a draft without a title. */
function nameAd({ state, say }: Call, adId = 0) {
  const ad = state.ads.get(adId) ?? state.ownAds.get(adId);
  return ad && (say(ad.title) || say(categoryById.get(ad.categoryId)?.title ?? ''));
}

const subjects: Record<Exclude<Subject, 'announcement'>, [ListName, (ad: Ad) => boolean]> = {
  active: ['active', (ad) => !termOf(ad).isRenewed],
  edited: ['active', ({ edit }) => !!edit && 'result' in edit && edit.result === 'reject'],
  republishable: ['active', (ad) => termOf(ad).canRepublish],
  expired: ['inactive', (ad) => termOf(ad).isExpired],
  draft: ['draft', () => true],
};

/** The list of an account's notifications. */
export const Notifications: Service = {
  getNotifications(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    const shown = page(call, account.notifications);
    const list = shown.list.map(({ action, type, subject, button, about, adId, time, isRead }) => ({
      type,
      subject: [call.say(subject), nameAd(call, adId)].filter(Boolean).join('\n'),
      date: day(call, time),
      new: !isRead,
      actionData: { title: call.say(button), action, objectId: about && find(call, about, adId) },
    }));
    for (const notification of shown.list) notification.isRead = true;
    return { ...shown, list };
  },
};

/** The devices for push messages. A registration is valid as long as the session in which it was made. */
export const Notification: Service = {
  createToken(call) {
    if (call.token) call.state.pushTokens.set(text(call, 'token'), call.token);
    return { ok: 1 };
  },

  deleteToken(call) {
    call.state.pushTokens.delete(text(call, 'token'));
    return { ok: 1 };
  },
};

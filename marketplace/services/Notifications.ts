import { termOf } from '../adTerm';
import { type Call, page, type Service } from '../call';
import { day } from '../cards';
import { type ListName, ownAdsIn } from '../ownAds';
import type { Ad } from '../seed/ads';
import { announcements } from '../seed/announcements';
import { notifications, type Subject } from '../seed/notifications';
import { DAY, now } from '../time';
import { me } from './User';

export const UNREAD = 3;

/** The id of what a notification is about. */
function find(call: Call, about: Subject) {
  if (about === 'announcement') return announcements[0].id;
  const [list, fits] = subjects[about];
  return ownAdsIn(call, list).find(fits)?.id;
}

const subjects: Record<Exclude<Subject, 'announcement'>, [ListName, (ad: Ad) => boolean]> = {
  active: ['active', (ad) => !termOf(ad).isRenewed],
  edited: ['active', ({ edit }) => !!edit && 'result' in edit && edit.result === 'reject'],
  republishable: ['active', (ad) => termOf(ad).canRepublish],
  expired: ['inactive', (ad) => termOf(ad).isExpired],
  draft: ['draft', () => true],
};

/** What the marketplace tells an account beside its messages. */
export const Notifications: Service = {
  getNotifications(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    account.hasReadNotifications = true;
    const rows = notifications.map(({ action, type, subject, button, about }, i) => ({
      type,
      subject: call.say(subject),
      date: day(call, now() - i * DAY),
      new: i < UNREAD,
      actionData: { title: call.say(button), action, objectId: about && find(call, about) },
    }));
    return page(call, rows);
  },
};

/** The phones that push messages go to. The local marketplace sends none. */
export const Notification: Service = {
  createToken: () => ({ ok: 1 }),
  deleteToken: () => ({ ok: 1 }),
};

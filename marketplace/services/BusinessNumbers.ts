/*
 * Gathers the figures a business sees about itself: a short summary, totals for each statistic,
 * and the chart behind a total. The totals and the charts share the `counters` table, where each
 * entry yields rows of daily counts. A total sums all rows, while a chart hands them to
 * `drawChart`, so both rest on the same data. The `type` sent with a total is the key by which the
 * chart finds its counter.
 */
import { adsOf } from '../ads/cards';
import { ownAdsIn } from '../ads/ownAds';
import { byDay, drawChart, sum, visitsOf } from '../ads/visits';
import { type Call, type Service, text, type Texts } from '../common/call';
import type { Account } from '../common/state';
import { DAY, dayOf } from '../common/time';
import { money } from '../common/written';
import { me } from '../people/me';
import { followersOf } from '../people/userCard';

const texts = {
  activeAds: ['Active ads', 'Активные объявления', 'Ակտիվ հայտարարություններ'],
  bundles: ['Bundles', 'Пакеты', 'Փաթեթներ'],
  wallet: ['In the wallet', 'В кошельке', 'Դրամապանակում'],
  statistics: ['Statistics', 'Статистика', 'Վիճակագրություն'],
  settings: ['Business settings', 'Настройки бизнеса', 'Բիզնեսի կարգավորումներ'],
  homepage: ['Place on the homepage', 'Размещение на главной', 'Տեղադրում գլխավոր էջում'],
  promotion: ['Promotion', 'Продвижение', 'Առաջխաղացում'],
  ads: ['Ads', 'Объявления', 'Հայտարարություններ'],
  page: ['Business page', 'Страница бизнеса', 'Բիզնես էջ'],
  views: ['Views', 'Просмотры', 'Դիտումներ'],
  calls: ['Calls', 'Звонки', 'Զանգեր'],
  messages: ['Messages', 'Сообщения', 'Հաղորդագրություններ'],
  followers: ['Followers', 'Подписчики', 'Հետևորդներ'],
} as const satisfies Record<string, Texts>;

/** The ads that have statistics. */
const countedAds = (call: Call) => [...ownAdsIn(call, 'active'), ...ownAdsIn(call, 'inactive')];

/** The daily counts of each chart, by its type. */
const counters: Partial<Record<string, (call: Call, account: Account) => number[][]>> = {
  // Yields one row of daily counts for each ad, active ones first.
  views: (call) => countedAds(call).map((ad) => visitsOf(call, 'views', ad)),
  calls: (call) => countedAds(call).map((ad) => visitsOf(call, 'calls', ad)),
  messages: (call) =>
    countedAds(call).map(({ id, created }) => {
      // A conversation counts once, on the day of its first message, however many follow. This
      // relies on `messages` not being empty.
      const begun = call.state.conversations
        .filter(({ adId }) => adId === id)
        .map(({ messages }) => dayOf(messages[0].time));
      // Counts the conversations begun on a given day: with `begun` as [3, 3, 5], day 3 gives 2
      // and day 4 gives 0.
      return byDay(created, (day) => begun.filter((other) => other === day).length);
    }),
  // Businesses without a `cname` are new, and had no page before the marketplace started.
  page: (call, { id, cname }) => [visitsOf(call, 'page', { id, created: call.state.began - (cname ? 14 * DAY : 0) })],
};

/** The part of the service User that shows the statistics of a business. */
export const BusinessNumbers: Service = {
  getBusinessInfo(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    const { say } = call;
    return {
      info: {
        [say(texts.activeAds)]: String(adsOf(call, account.id).length),
        [say(texts.bundles)]: String(account.bundles.filter(({ expires }) => expires > Date.now()).length),
        [say(texts.wallet)]: money(account.wallet.balance),
      },
      1: { [say(texts.statistics)]: 'stats', [say(texts.settings)]: 'settings' },
      [say(texts.promotion)]: { [say(texts.bundles)]: 'bundles', [say(texts.homepage)]: 'homepage' },
    };
  },

  getBusinessInfoStats(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    // Accounts of other types get an empty list instead of the statistics.
    if (account.accountType !== 2) return [];
    const { say } = call;
    // Flattens the rows of all ads into one list before adding up. The total is formatted with
    // commas, as in 1,234, in each language.
    const entry = (type: string) => ({
      val: sum(counters[type]?.(call, account).flat() ?? []).toLocaleString('en-US'),
      type,
    });
    return {
      [say(texts.ads)]: {
        [say(texts.views)]: entry('views'),
        [say(texts.calls)]: entry('calls'),
        [say(texts.messages)]: entry('messages'),
      },
      [say(texts.page)]: {
        [say(texts.views)]: entry('page'),
        [say(texts.followers)]: { val: String(followersOf(call, account)) },
      },
    };
  },

  getBusinessChartData(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    // An unknown or missing `type` draws a chart from no rows instead of failing.
    return drawChart(call, counters[text(call, 'type')]?.(call, account) ?? []);
  },
};

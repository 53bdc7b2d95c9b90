import { type Service, text, type Texts } from '../call';
import { followersOf, shortDay } from '../cards';
import { seeded } from '../random';
import { DAY } from '../time';
import { me } from './User';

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

/** How many days each chart shows, by its type. A shop's followers are counted, but not by day. */
const charts: Partial<Record<string, { days: number; most: number }>> = {
  views: { days: 90, most: 120 },
  calls: { days: 30, most: 12 },
  page: { days: 14, most: 40 },
  messages: { days: 0, most: 0 },
};

/** By day; the same ones every time that they are asked for. */
function countsOf(type: string, accountId: number) {
  const { days = 0, most = 0 } = charts[type] ?? {};
  const random = seeded(`${type}${accountId}`);
  return Array.from({ length: days }, () => random.between(0, most));
}

/** The part of the service User that shows a business how it does. */
export const BusinessNumbers: Service = {
  getBusinessInfo(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    const { say, state } = call;
    const ads = [...state.ads.values()].filter(({ sellerId, status }) => sellerId === account.id && !status);
    return {
      info: {
        [say(texts.activeAds)]: String(ads.length),
        [say(texts.bundles)]: String(account.bundles.filter(({ expires }) => expires > Date.now()).length),
        [say(texts.wallet)]: `${account.wallet.balance.toLocaleString('en-US')} ֏`,
      },
      1: { [say(texts.statistics)]: 'stats', [say(texts.settings)]: 'settings' },
      [say(texts.promotion)]: { [say(texts.bundles)]: 'bundles', [say(texts.homepage)]: 'homepage' },
    };
  },

  getBusinessInfoStats(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    if (account.accountType !== 2) return [];
    const { say } = call;
    const entry = (type: string) => ({
      val: countsOf(type, account.id)
        .reduce((sum, count) => sum + count, 0)
        .toLocaleString('en-US'),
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
    const counts = countsOf(text(call, 'type'), account.id);
    if (!counts.length) return [];
    const today = Math.floor(Date.now() / 1000);
    const times = counts.map((_, i) => today - (counts.length - 1 - i) * DAY);
    return {
      x: times.map((time) => shortDay(call, time)),
      y: counts,
      // Weekends, as far as both days are there.
      highlight: times.flatMap((time, i) => (new Date(time * 1000).getDay() === 0 && i ? [[i - 1, i]] : [])),
    };
  },
};

/*
 * Puts together the account menu for each account type from sections that are defined once and
 * shared. A change to `wallet` or `rating` therefore shows in all three menus, while `jobs` builds
 * a section with the rows that a type needs. Titles are in English, Russian and Armenian, in that
 * order.
 */
import type { Texts } from '../common/call';

type Row = { key: string; title: Texts };
/**
 * Only `key` is required. `wallet` has its heading in `label`, the other sections in `title`.
 */
type Section = { key: string; label?: Texts; title?: Texts; action_button?: Texts; options?: Row[] };

/**
 * The rest parameter has the type `Texts`, so the translations can be passed one by one and are
 * still checked as a set.
 */
const row = (key: string, ...title: Texts): Row => ({ key, title });

const wallet: Section = {
  key: 'wallet',
  label: ['Balance', 'Баланс', 'Հաշվեկշիռ'],
  options: [
    row('wallet', 'Wallet', 'Кошелёк', 'Դրամապանակ'),
    row('payments', 'Payments', 'Платежи', 'Վճարումներ'),
    row('operations', 'Operations', 'Операции', 'Գործողություններ'),
  ],
};

const services: Section = {
  key: 'services',
  title: ['Services', 'Услуги', 'Ծառայություններ'],
  options: [row('bundles', 'Bundles', 'Пакеты', 'Փաթեթներ')],
};

/**
 * Has its own row for bundles, so the business menu uses this section in place of `services` and
 * doesn't list them twice.
 */
const business: Section = {
  key: 'business',
  title: ['Business', 'Бизнес', 'Բիզնես'],
  options: [
    row('statistics', 'Statistics', 'Статистика', 'Վիճակագրություն'),
    row('promotion', 'Promote on the homepage', 'Продвижение на главной', 'Առաջխաղացում գլխավոր էջում'),
    row('bundles', 'Bundles', 'Пакеты', 'Փաթեթներ'),
  ],
};

const rating: Section = {
  key: 'rating',
  title: ['Rating', 'Рейтинг', 'Վարկանիշ'],
  action_button: ['See what people say', 'Посмотреть отзывы', 'Տեսնել կարծիքները'],
  options: [
    row('receivedReviews', 'Received reviews', 'Полученные отзывы', 'Ստացած կարծիքներ'),
    row('leftReviews', 'Left reviews', 'Оставленные отзывы', 'Գրած կարծիքներ'),
    row('reviewSuggestions', 'Leave a review', 'Оставить отзыв', 'Գրել կարծիք'),
  ],
};

const resume = row('resume', 'Resume', 'Резюме', 'Ռեզյումե');
const employer = row('employerInfo', 'About the employer', 'О работодателе', 'Գործատուի մասին');
/**
 * A function because the rows differ: business accounts get `employer` without `resume`.
 */
const jobs = (...options: Row[]): Section => ({
  key: 'jobs_resumes',
  title: ['Jobs and resumes', 'Работа и резюме', 'Աշխատանք և ռեզյումե'],
  options,
});

/** The cards of the account tab below "My Ads", by account type: private, professional, business. */
export const accountMenus: readonly Section[][] = [
  [wallet, rating, jobs(resume, employer)],
  [wallet, services, rating, jobs(resume, employer)],
  [wallet, business, rating, jobs(employer)],
];

/**
 * In the same order as `accountMenus`, so one index serves both: 2 is the business account in
 * each. A new type has to take the same place in both arrays.
 */
export const accountTypes: readonly Texts[] = [
  ['Private', 'Частное лицо', 'Անհատ'],
  ['Professional', 'Профессионал', 'Պրոֆեսիոնալ'],
  ['Business', 'Бизнес', 'Բիզնես'],
];

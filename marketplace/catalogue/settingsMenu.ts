/*
 * Puts together the sections of the settings screen, which differ for guests and for people who
 * are signed in. `settingsMenu` builds a new outer array each time, but the sections of `common`
 * and the rows are shared by all calls, so callers must not change them.
 */
import type { Texts } from '../common/call';

type Row = { key: string; title: Texts };
type Section = { key: string; label?: Texts; description?: Texts; actionTitle?: Texts; options?: Row[] };

/**
 * The rest parameter has the type `Texts`, so the compiler demands exactly three titles, in the
 * order English, Russian, Armenian.
 */
const row = (key: string, ...title: Texts): Row => ({ key, title });

/** Only for people who are signed in. */
const ofThePerson: Row[] = [
  row('phone', 'Contact information', 'Контактные данные', 'Կոնտակտային տվյալներ'),
  row('notificationSettings', 'Notifications', 'Уведомления', 'Ծանուցումներ'),
  row('loginSecurity', 'Login and security', 'Вход и безопасность', 'Մուտք և անվտանգություն'),
  row('blockedUsers', 'Blocked users', 'Заблокированные', 'Արգելափակված օգտատերեր'),
];

const ofTheApp: Row[] = [
  row('language', 'Language', 'Язык', 'Լեզու'),
  row('theme', 'Color mode', 'Оформление', 'Գունային ռեժիմ'),
  row('clearSearch', 'Clear search history', 'Очистить историю поиска', 'Մաքրել որոնման պատմությունը'),
];

/**
 * These sections close the menu for everybody. 'support' has no `options`, but a description and
 * the title of an action instead.
 */
const common: Section[] = [
  {
    key: 'info',
    label: ['Help and rules', 'Помощь и правила', 'Օգնություն և կանոններ'],
    options: [
      row('help', 'Help', 'Помощь', 'Օգնություն'),
      row('tos', 'Terms of service', 'Условия использования', 'Օգտագործման պայմաններ'),
      row('rules', 'Posting rules', 'Правила размещения', 'Տեղադրման կանոններ'),
      row('moderation', 'Moderation of ads', 'Модерация объявлений', 'Հայտարարությունների մոդերացիա'),
    ],
  },
  {
    key: 'support',
    label: ['Need help?', 'Нужна помощь?', 'Օգնությո՞ւն է պետք'],
    description: ['We answer every day.', 'Отвечаем каждый день.', 'Պատասխանում ենք ամեն օր։'],
    actionTitle: ['Write to us', 'Написать нам', 'Գրեք մեզ'],
  },
];

/**
 * The key 'settings' always comes first but holds different rows: the person's own, or for guests
 * those of the app, which then need no labelled section.
 */
export const settingsMenu = (isSignedIn: boolean): Section[] =>
  isSignedIn
    ? [
        { key: 'settings', options: ofThePerson },
        { key: 'app', label: ['App', 'Приложение', 'Հավելված'], options: ofTheApp },
        ...common,
      ]
    : [{ key: 'settings', options: ofTheApp }, ...common];

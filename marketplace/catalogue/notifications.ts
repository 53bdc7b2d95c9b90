/*
 * Builds the fixed list of notifications that an account can be given, as templates without a time
 * or a read mark. Each one is written as a short positional row, and the last statement turns the
 * rows into objects with named fields. Those fields match the first five of `AccountNotification`;
 * whoever hands a template to an account still has to add `time` and `isRead`, and may add `adId`.
 * The list is built once, when the module loads, so everybody who imports it shares the same
 * objects and should copy one before changing it.
 */
import type { NotificationActionType, NotificationIcon } from '../../src/common/enums';
import type { Texts } from '../common/call';
import type { Subject } from '../common/state';

/**
 * The button texts that rows can share, unpacked into constants so that a row names its button
 * with one word. Rows with the same button hold the same tuple, so rewording `see` here changes
 * every row that uses it. A button that only one row needs can stand in the row itself, as
 * "Contact support" does. The constant `bundles` is a button; the string 'bundles' in a row is an
 * action.
 */
const { see, open, renew, promote, republish, post, bundles, orders } = {
  see: ['See details', 'Подробнее', 'Տեսնել մանրամասները'],
  open: ['Open', 'Открыть', 'Բացել'],
  renew: ['Renew', 'Обновить', 'Թարմացնել'],
  promote: ['Promote', 'Продвинуть', 'Գովազդել'],
  republish: ['Republish', 'Продлить', 'Երկարաձգել'],
  post: ['Post an ad', 'Подать объявление', 'Տեղադրել հայտարարություն'],
  bundles: ['My bundles', 'Мои пакеты', 'Իմ փաթեթները'],
  orders: ['My orders', 'Мои заказы', 'Իմ պատվերները'],
} as const satisfies Record<string, Texts>;

/**
 * The order matters, because the `map` at the end unpacks the row by position. `subject` and
 * `button` have the same type, so the compiler doesn't notice if they are swapped. `about` says
 * which kind of ad, or an announcement, the notification is to open. A row without it still gives
 * an object with the key `about`, whose value is undefined.
 */
type Row = [action: NotificationActionType, type: NotificationIcon, subject: Texts, button: Texts, about?: Subject];

/**
 * The order of the rows is the order of `notifications`, and the welcome has to stay first. For
 * example, the row of 'autorenew_ended' becomes { action: 'autorenew_ended', type: 'notif_time',
 * subject: its text, button: `renew`, about: 'active' }. No action occurs twice, so an action is
 * enough to find its row. Numbers in the texts, such as 3 days for a draft or 25% for bundles, are
 * fixed words that nothing here works out, so they have to be edited by hand in all three
 * languages.
 */
const rows: Row[] = [
  [
    'welcome',
    'notif_check',
    [
      'Welcome to Kelvo! Post your first ad in a few minutes.',
      'Добро пожаловать в Kelvo! Первое объявление займёт пару минут.',
      'Բարի գալուստ Kelvo։ Առաջին հայտարարությունը տեղադրելու համար ընդամենը մի քանի րոպե է պետք։',
    ],
    post,
  ],
  [
    'myads',
    'notif_success',
    ['Your ad is online.', 'Ваше объявление опубликовано.', 'Ձեր հայտարարությունը հրապարակվել է։'],
    see,
  ],
  [
    'autorenew_activated',
    'notif_success',
    ['Auto-renewal is on.', 'Автообновление включено.', 'Ավտոմատ թարմացումը միացված է։'],
    see,
  ],
  [
    'archivedads',
    'notif_time',
    ['Some of your ads are inactive.', 'Часть ваших объявлений неактивна.', 'Ձեր որոշ հայտարարություններ ակտիվ չեն։'],
    open,
  ],
  [
    'inactiveads',
    'notif_time',
    [
      'Some of your ads are no longer shown.',
      'Часть объявлений больше не показывается.',
      'Ձեր որոշ հայտարարություններ այլևս չեն երևում։',
    ],
    open,
  ],
  [
    'rejectedtab',
    'notif_error',
    [
      'An ad was rejected. See what to change.',
      'Объявление отклонено. Посмотрите, что изменить.',
      'Հայտարարությունը մերժվել է։ Տեսեք՝ ինչ փոխել։',
    ],
    see,
  ],
  [
    'edited_post_rejected_details',
    'notif_error',
    [
      'The changes to your ad were rejected.',
      'Изменения в объявлении отклонены.',
      'Ձեր հայտարարության փոփոխությունները մերժվել են։',
    ],
    see,
    'edited',
  ],
  [
    'republish_prompt',
    'notif_time',
    ['Still selling? Publish your ad anew.', 'Ещё продаёте? Опубликуйте снова.', 'Դեռ վաճառո՞ւմ եք։ Հրապարակեք նորից։'],
    republish,
    'republishable',
  ],
  [
    'republish_expired_ad',
    'notif_time',
    ['Your ad has expired.', 'Срок объявления истёк.', 'Ձեր հայտարարության ժամկետը լրացել է։'],
    republish,
    'expired',
  ],
  [
    'autorenew_ended',
    'notif_time',
    ['Auto-renewal has ended.', 'Автообновление закончилось.', 'Ավտոմատ թարմացումն ավարտվել է։'],
    renew,
    'active',
  ],
  [
    'renew_now',
    'notif_check',
    ['Move your ad up again.', 'Поднимите объявление наверх.', 'Կրկին բարձրացրեք Ձեր հայտարարությունը։'],
    renew,
    'active',
  ],
  [
    'draft_post_expiring',
    'notif_time',
    ['Your draft will be deleted in 3 days.', 'Черновик удалится через 3 дня.', 'Ձեր սևագիրը կջնջվի 3 օրից։'],
    open,
    'draft',
  ],
  [
    'promote_ad',
    'notif_check',
    [
      'Put your ad at the top of the list.',
      'Поднимите объявление в топ.',
      'Տեղադրեք Ձեր հայտարարությունը ցանկի վերևում։',
    ],
    promote,
    'active',
  ],
  [
    'promote_ad_homepage',
    'notif_check',
    [
      'Show your ad on the home page.',
      'Покажите объявление на главной.',
      'Ցույց տվեք Ձեր հայտարարությունը գլխավոր էջում։',
    ],
    promote,
    'active',
  ],
  [
    'promote_ad_label',
    'notif_check',
    ['A label makes your ad stand out.', 'Метка выделит ваше объявление.', 'Պիտակը կառանձնացնի Ձեր հայտարարությունը։'],
    promote,
    'active',
  ],
  [
    'postanad',
    'notif_check',
    ['Sell what you no longer need.', 'Продайте то, что больше не нужно.', 'Վաճառեք այն, ինչ այլևս պետք չէ։'],
    post,
  ],
  ['bundles', 'notif_time', ['A bundle has ended.', 'Срок пакета истёк.', 'Փաթեթի ժամկետը լրացել է։'], bundles],
  [
    'business_bundles',
    'notif_check',
    ['Bundles save up to 25%.', 'Пакеты экономят до 25%.', 'Փաթեթներով խնայում եք մինչև 25%։'],
    bundles,
  ],
  [
    'business',
    'notif_check',
    ['Complete your business page.', 'Заполните страницу бизнеса.', 'Լրացրեք Ձեր բիզնես էջը։'],
    open,
  ],
  [
    'company_verification_submitted',
    'notif_time',
    ['Your documents are being checked.', 'Документы проверяются.', 'Ձեր փաստաթղթերը ստուգվում են։'],
    see,
  ],
  [
    'company_verification_approved',
    'notif_success',
    ['Your company is verified.', 'Компания подтверждена.', 'Ձեր ընկերությունը հաստատված է։'],
    see,
  ],
  [
    'company_verification_rejected',
    'notif_error',
    ['Your company could not be verified.', 'Компанию не удалось подтвердить.', 'Ընկերությունը հաստատել չհաջողվեց։'],
    ['Contact support', 'Написать в поддержку', 'Գրել աջակցությանը'],
  ],
  [
    'profile',
    'notif_check',
    ['Add a photo to your profile.', 'Добавьте фото в профиль.', 'Ավելացրեք նկար Ձեր էջում։'],
    open,
  ],
  [
    'prolong_premium_prompt',
    'notif_time',
    ['Your plan ends in 5 days.', 'План закончится через 5 дней.', 'Ձեր պլանը կավարտվի 5 օրից։'],
    see,
  ],
  [
    'myreviews',
    'notif_success',
    ['Somebody reviewed you.', 'О вас оставили отзыв.', 'Ձեր մասին կարծիք են թողել։'],
    see,
  ],
  [
    'myleftreviews',
    'notif_success',
    ['Your review was answered.', 'На ваш отзыв ответили.', 'Ձեր կարծիքին պատասխանել են։'],
    see,
  ],
  [
    'my_payments_notification_cta_text',
    'notif_success',
    ['Your payment has arrived.', 'Платёж получен.', 'Ձեր վճարումը ստացվել է։'],
    see,
  ],
  [
    'see_feature_announcement',
    'notif_check',
    ['See what is new in the app.', 'Посмотрите, что нового в приложении.', 'Տեսեք՝ ինչ նորություն կա հավելվածում։'],
    see,
    'announcement',
  ],
  // An action that the phone app has no screen for.
  [
    'buyer_order_created',
    'notif_success',
    ['Your order was placed.', 'Заказ оформлен.', 'Ձեր պատվերը գրանցված է։'],
    orders,
  ],
];

/** All notifications that accounts can get, the welcome first. */
export const notifications = rows.map(([action, type, subject, button, about]) => ({
  ...{ action, type, subject, button, about },
}));

/*
 * Holds the announcements as plain data: each belongs to one screen and has one or more features
 * with their own texts, steps and picture. Texts are in English, Russian and Armenian, in that
 * order, and some contain bold tags, so they are markup and not plain text. `touchpoint` and
 * `target` number the screens alike, which lets an announcement appear on one screen and lead to
 * another.
 */
import type { Texts } from '../common/call';

/**
 * One page or sheet of an announcement. The optional fields are left out where they aren't needed:
 * the three pages for the home screen have neither a button nor closing texts.
 */
type Feature = {
  /** 1 opens a page, 2 a sheet. */
  type: 1 | 2;
  /**
   * Where an announcement has a single feature, this repeats the announcement's own title.
   */
  title: Texts;
  /**
   * May contain bold tags; each language needs them around its own words.
   */
  description: Texts;
  /**
   * In order, since one step can build on another: "Open a category" comes before pressing the map
   * button. Bold tags occur here, too.
   */
  steps: Texts[];
  /**
   * A name in two parts with a slash, such as `phone/renewal`, without a file extension.
   */
  picture: string;
  outroText?: Texts;
  footerInfoText?: Texts;
  /**
   * Goes together with `target`: the entries below set both or neither. The types let one stand
   * without the other, so the pair has to be kept in step by hand.
   */
  buttonText?: Texts;
  /** The screen that the button opens: 1 own ads, 2 home, 3 sign-in through imID. */
  target?: 1 | 2 | 3;
};

export type Announcement = {
  /**
   * Names the announcement, not its screen. The two numbers are equal in the entries below, but a
   * second announcement for the home screen would need touchpoint 2 and an id of its own.
   */
  id: number;
  /** The screen that shows it, by the same numbers. */
  touchpoint: 1 | 2 | 3;
  title: Texts;
  description: Texts;
  /**
   * Either one sheet or several pages in the entries below; no announcement mixes the two types.
   */
  features: Feature[];
};

/**
 * There is one entry for each screen. The first is shown with the own ads and its button leads
 * there as well (touchpoint 1, target 1); the third is shown at the sign-in through imID, but its
 * button leads home (touchpoint 3, target 2). `readonly` protects the list from being changed, not
 * the objects in it.
 */
export const announcements: readonly Announcement[] = [
  {
    id: 1,
    touchpoint: 1,
    title: ['Ads that renew themselves', 'Объявления обновляются сами', 'Ինքնաթարմացվող հայտարարություններ'],
    description: ['', '', ''],
    features: [
      {
        type: 2,
        title: ['Ads that renew themselves', 'Объявления обновляются сами', 'Ինքնաթարմացվող հայտարարություններ'],
        description: [
          'With <b>auto renewal</b> your ad rises to the top of the list again and again.',
          'С <b>автообновлением</b> ваше объявление снова и снова поднимается наверх списка.',
          '<b>Ավտոթարմացման</b> շնորհիվ ձեր հայտարարությունը կրկին բարձրանում է ցանկի սկիզբ։',
        ],
        steps: [
          ['More people see your ad', 'Объявление видит больше людей', 'Ավելի շատ մարդ է տեսնում հայտարարությունը'],
          ['You choose how often', 'Частоту выбираете вы', 'Հաճախականությունն ընտրում եք դուք'],
        ],
        outroText: [
          'You see every date before you pay.',
          'Все даты видны ещё до оплаты.',
          'Բոլոր ամսաթվերը երևում են մինչև վճարելը։',
        ],
        footerInfoText: ['How it works', 'Как это работает', 'Ինչպես է դա աշխատում'],
        buttonText: ['Go to my ads', 'К моим объявлениям', 'Դեպի իմ հայտարարությունները'],
        picture: 'phone/renewal',
        target: 1,
      },
    ],
  },
  {
    id: 2,
    touchpoint: 2,
    title: ['New on Kelvo', 'Новое на Kelvo', 'Նորույթներ Kelvo-ում'],
    description: [
      'Finding the right thing is <b>easier</b> now.',
      'Найти нужное теперь <b>проще</b>.',
      'Անհրաժեշտը գտնելն այժմ <b>ավելի հեշտ է</b>։',
    ],
    features: [
      {
        type: 1,
        title: ['Search on the map', 'Поиск на карте', 'Որոնում քարտեզի վրա'],
        description: [
          'See what is for sale near you.',
          'Смотрите, что продают рядом.',
          'Տեսեք, թե ինչ է վաճառվում մոտակայքում։',
        ],
        steps: [
          ['Open a category', 'Откройте категорию', 'Բացեք բաժինը'],
          ['Press <b>Map</b>', 'Нажмите <b>Карта</b>', 'Սեղմեք <b>Քարտեզ</b>'],
        ],
        picture: 'flat/map',
      },
      {
        type: 1,
        title: ['Notes on saved ads', 'Заметки к избранному', 'Նշումներ պահված հայտարարություններում'],
        description: ['Only you can read them.', 'Их видите только вы.', 'Դրանք տեսնում եք միայն դուք։'],
        steps: [
          ['Save an ad', 'Сохраните объявление', 'Պահեք հայտարարությունը'],
          ['Write what to remember', 'Напишите, что запомнить', 'Գրեք, թե ինչ հիշել'],
        ],
        picture: 'laptop/notes',
      },
      {
        type: 1,
        title: ['Saved searches', 'Сохранённые поиски', 'Պահված որոնումներ'],
        description: [
          'We tell you when something new comes.',
          'Сообщим, когда появится новое.',
          'Կտեղեկացնենք, երբ նորը հայտնվի։',
        ],
        steps: [['Press the heart beside the search', 'Нажмите сердечко у поиска', 'Սեղմեք որոնման կողքի սրտիկը']],
        picture: 'car/searches',
      },
    ],
  },
  {
    id: 3,
    touchpoint: 3,
    title: ['Verified with imID', 'Подтверждено через imID', 'Հաստատված imID-ով'],
    description: ['', '', ''],
    features: [
      {
        type: 2,
        title: ['Verified with imID', 'Подтверждено через imID', 'Հաստատված imID-ով'],
        description: [
          'Buyers see that a <b>real person</b> stands behind your ads.',
          'Покупатели видят, что за объявлениями стоит <b>реальный человек</b>.',
          'Գնորդները տեսնում են, որ հայտարարությունների հետևում <b>իրական մարդ</b> է։',
        ],
        steps: [['It takes a minute', 'Это займёт минуту', 'Կպահանջվի մեկ րոպե']],
        buttonText: ['Look around first', 'Сначала осмотреться', 'Նախ ծանոթանալ'],
        picture: 'person/imid',
        target: 2,
      },
    ],
  },
];

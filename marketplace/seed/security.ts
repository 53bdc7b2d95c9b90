/*
 * Holds fixed texts and sample data for an account's settings: notification switches in titled
 * sections, the keys of fixed ones, devices with a sign-in, and what people are told about
 * deletion. Each text is a triple in English, Russian and Armenian that is read by position, so
 * the order of languages must stay. Devices store an age in days instead of a moment, so the
 * sample doesn't grow old.
 */
import type { Texts } from '../common/call';
import type { Device } from '../common/state';

/** The notifications that people can switch on or off: each section's title and options. */
export const notificationOptions: readonly { title: Texts; options: readonly [key: string, label: Texts][] }[] = [
  {
    title: ['By push message', 'Push-уведомления', 'Push ծանուցումներով'],
    options: [
      ['push_messages', ['New messages', 'Новые сообщения', 'Նոր հաղորդագրություններ']],
      ['push_saved', ['Prices of saved ads', 'Цены сохранённых объявлений', 'Պահպանված հայտարարությունների գները']],
      [
        'push_searches',
        ['New ads in saved searches', 'Новое в сохранённых поисках', 'Նորույթներ պահպանված որոնումներում'],
      ],
    ],
  },
  {
    title: ['By e-mail', 'По электронной почте', 'Էլ. փոստով'],
    options: [
      ['mail_news', ['News of Kelvo', 'Новости Kelvo', 'Kelvo-ի նորությունները']],
      ['mail_security', ['Security of the account', 'Безопасность аккаунта', 'Հաշվի անվտանգությունը']],
    ],
  },
];

/**
 * Refers to keys of `notificationOptions` as plain strings, so the compiler won't notice when a
 * key is renamed in one place only.
 */
export const fixedOptions = ['mail_security'];

/** Other devices on which the accounts are signed in. */
export const otherDevices: readonly (Omit<Device, 'time'> & { daysAgo: number })[] = [
  { device: 'Galaxy A15', app: 'Kelvo 1.0', place: ['Gyumri', 'Гюмри', 'Գյումրի'], ip: '212.34.228.14', daysAgo: 2 },
  { device: 'Chrome, Windows', app: 'kelvo.example', place: ['Yerevan', 'Ереван', 'Երևան'], ip: '', daysAgo: 30 },
];

/**
 * These lines tell people what goes and what stays, so a change to what deletion removes has to be
 * repeated here in three languages.
 */
export const deletionInfo: readonly Texts[] = [
  ['All your ads will be deleted.', 'Все ваши объявления будут удалены.', 'Ձեր բոլոր հայտարարությունները կջնջվեն։'],
  [
    'What you have saved and the reviews about you will be lost.',
    'Избранное и отзывы о вас пропадут.',
    'Կկորչեն Ձեր հավանածներն ու Ձեր մասին կարծիքները։',
  ],
  [
    'The messages and reviews that you wrote to others stay with them, with your name.',
    'Сообщения и отзывы, которые вы написали другим, останутся у них вместе с вашим именем.',
    'Ուրիշներին Ձեր գրած հաղորդագրություններն ու կարծիքները կմնան նրանց մոտ՝ Ձեր անունով։',
  ],
  [
    'Money in the wallet is not paid back.',
    'Деньги в кошельке не возвращаются.',
    'Դրամապանակի գումարը հետ չի վերադարձվում։',
  ],
];

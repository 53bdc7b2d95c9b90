/*
 * Holds the words and icon names of a banner that invites people to confirm who they are with
 * imID. It is plain data without logic: each text is a `Texts` tuple, from which a call's `say`
 * can take the entry for the request's language.
 */
import type { Texts } from '../common/call';

/**
 * `satisfies` checks that no text lacks a language, while `as const` keeps the exact literals and
 * makes the object read-only to the compiler.
 */
export const imidBanner = {
  title: ['Verify your identity with imID', 'Подтвердите личность через imID', 'Հաստատեք ինքնությունը imID-ով'],
  description: [
    'imID is a digital identity. Confirm once, and everybody sees that a real person stands behind your ads.',
    'imID — цифровое удостоверение. Подтвердите личность один раз, и все увидят, что за объявлениями стоит реальный человек.',
    'imID-ն թվային ինքնություն է։ Հաստատեք մեկ անգամ, և բոլորը կտեսնեն, որ հայտարարությունների հետևում իրական մարդ է։',
  ],
  benefits: [
    { icon: 'benefit-1', title: ['Buyers trust you', 'Покупатели вам доверяют', 'Գնորդները վստահում են ձեզ'] },
    {
      icon: 'benefit-2',
      title: ['Your ads are noticed more', 'Ваши объявления замечают чаще', 'Ձեր հայտարարություններն ավելի նկատելի են'],
    },
    {
      icon: 'benefit-3',
      title: ['Your account is better protected', 'Аккаунт лучше защищён', 'Ձեր հաշիվն ավելի լավ է պաշտպանված'],
    },
  ],
  subtitle: ['New to imID?', 'Впервые слышите об imID?', 'Նո՞ր եք imID-ում'],
  button: ['Continue with imID', 'Продолжить с imID', 'Շարունակել imID-ով'],
} as const satisfies Record<string, Texts | { icon: string; title: Texts }[]>;

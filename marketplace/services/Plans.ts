/*
 * Offers the account types as plans of 30 days, works out what each costs this person, and sells
 * them. The form and the purchase calculate the offer with the same function. The form remembers
 * the price it has shown, and the purchase compares it with the current one before charging. Only
 * after a successful charge do the type and the end of the plan change, with the end kept in
 * milliseconds.
 */
import { accountTypes } from '../catalogue/accountMenu';
import type { Service, Texts } from '../common/call';
import type { Account } from '../common/state';
import { DAY_IN_MS, dayOf, now } from '../common/time';
import { day } from '../common/written';
import { me, signedOut } from '../people/me';
import { charge, findNewPrice, rememberPrice } from './Wallet';

type Plan = {
  value: Account['accountType'];
  description: Texts;
  /** In dram, for a month. */
  price: number;
  benefits: readonly Texts[];
};

const DAYS_VALID = 30;

/**
 * A plan's position must equal its value, as the price of the current plan is looked up by account
 * type.
 */
const plans: readonly Plan[] = [
  {
    value: 0,
    description: [
      'For those who sell now and then',
      'Для тех, кто продаёт время от времени',
      'Նրանց համար, ովքեր երբեմն են վաճառում',
    ],
    price: 0,
    benefits: [
      [
        'Free ads in most categories',
        'Бесплатные объявления в большинстве категорий',
        'Անվճար հայտարարություններ բաժինների մեծ մասում',
      ],
      ['Messages and calls from buyers', 'Сообщения и звонки покупателей', 'Հաղորդագրություններ և զանգեր գնորդներից'],
    ],
  },
  {
    value: 1,
    description: [
      'For those who sell every day',
      'Для тех, кто продаёт каждый день',
      'Նրանց համար, ովքեր ամեն օր են վաճառում',
    ],
    price: 5000,
    benefits: [['Auto-renewal', 'Автообновление', 'Ավտոմատ թարմացում']],
  },
  {
    value: 2,
    description: ['For shops and companies', 'Для магазинов и компаний', 'Խանութների և ընկերությունների համար'],
    price: 15_000,
    benefits: [
      [
        'A page of your own with news and opening hours',
        'Собственная страница с новостями и часами работы',
        'Սեփական էջ՝ նորություններով և աշխատանքային ժամերով',
      ],
      [
        'The homepage is open to your logo',
        'Возможность разместить логотип на главной странице',
        'Լոգոն գլխավոր էջում տեղադրելու հնարավորություն',
      ],
      ['All that professionals have', 'Всё, что есть у профессионалов', 'Այն ամենը, ինչ ունեն պրոֆեսիոնալները'],
    ],
  },
];

export const prolong: Texts = ['Prolong', 'Продлить', 'Երկարացնել'];

const texts = {
  title: ['Account type', 'Тип аккаунта', 'Հաշվի տեսակ'],
  info: [
    'Choose what fits the way you sell. A plan ends by itself. Only private sellers renew their ads for free.',
    'Выберите то, что подходит вам. План сам отключится в конце срока. Бесплатно обновлять объявления могут только частные лица.',
    'Ընտրեք այն, ինչ հարմար է Ձեզ։ Պլանն ինքնաբերաբար կանջատվի ժամկետի վերջում։ Հայտարարություններն անվճար թարմացնել կարող են միայն անհատները։',
  ],
  benefits: ['What you get', 'Что вы получаете', 'Ինչ եք ստանում'],
  upgrade: ['Get', 'Подключить', 'Միացնել'],
  notOffered: ['This plan is not on offer for you', 'Этот план вам недоступен', 'Այս պլանը Ձեզ հասանելի չէ'],
} as const;

/**
 * Free plans can't be bought, nor can smaller ones than the current. An account of type 1 can
 * prolong 1 or move up to 2.
 */
const isOffered = ({ price, value }: Plan, { accountType }: Account) => price > 0 && value >= accountType;

/**
 * The key under which a price is remembered. The form and the purchase must use the same one, or
 * the shown price would not be found again.
 */
const nameOf = ({ value }: Plan) => `plan ${value}`;

/**
 * A plan's price and days. What is left of a smaller plan is deducted; if that is worth more than the new plan, the new
 * one lasts longer.
 */
function offerOf({ price, value }: Plan, { accountType, planExpires = 0 }: Account) {
  // Only a move to a bigger plan deducts anything. Prolonging costs the full price, since its
  // remaining days are kept.
  const paid = value > accountType ? plans[accountType].price : 0;
  // In whole days, so that the price rarely changes while somebody is paying.
  const daysLeft = Math.max(0, dayOf(planExpires / 1000) - dayOf(now()));
  // With 12 days left of the plan for 5000, 2000 is deducted: 5000 × 12 / 30. The plan for 15 000
  // then costs 13 000.
  const left = Math.round((paid * daysLeft) / DAYS_VALID);
  // Enough terms to make the price exceed what is left. With 100 days left, worth 16 667, two
  // terms of 15 000 cost 13 333 and last 60 days. A free plan gets 0 terms, so its price and days
  // are 0.
  const terms = price && Math.floor(left / price) + 1;
  return { price: price * terms - left, days: DAYS_VALID * terms };
}

/** The part of the service User that is about account types and their plans. */
export const Plans: Service = {
  getAccountTypeForm(call) {
    const { say } = call;
    const account = me(call);
    if (!account) return { logout: 1 };
    // Stays 0 or undefined without an end date, and the current plan then shows its usual
    // description.
    const until = account.planExpires && day(call, account.planExpires / 1000);
    return {
      screen_title: say(texts.title),
      info: say(texts.info),
      options: plans.map((plan) => {
        const isCurrent = plan.value === account.accountType;
        const { price, days } = offerOf(plan, account);
        return {
          id: plan.value + 1,
          value: plan.value,
          label: say(accountTypes[plan.value]),
          description:
            isCurrent && until ? say([`Until ${until}`, `До ${until}`, `Մինչև ${until}`]) : say(plan.description),
          benefits_headline: say(texts.benefits),
          benefits: plan.benefits.map(say),
          price: rememberPrice(call, nameOf(plan), price),
          valid_for: price ? say([`${days} days`, `${days} дней`, `${days} օր`]) : '',
          is_available_to_buy: isOffered(plan, account),
          action_text: say(isCurrent ? prolong : texts.upgrade),
        };
      }),
    };
  },

  changeAccountType(call) {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    // The form sends the type as text, so the number is converted for the comparison.
    const plan = plans.find(({ value }) => String(value) === call.body.accountType);
    if (!plan || !isOffered(plan, account)) return { error_msg: call.say(texts.notOffered) };
    // Calculated again from the account as it is now, and not taken from the request. The charge
    // runs only if the price check has nothing to report, so a changed price costs nothing.
    const { price, days } = offerOf(plan, account);
    const refusal =
      findNewPrice(call, nameOf(plan), price) ?? charge(call, price, texts.title, accountTypes[plan.value]);
    if (refusal) return { error_msg: refusal };

    // Prolonging adds to the current end: with 5 days left it gives 35. A bigger plan starts now,
    // as the rest of the old one was deducted. This must run before the type is changed below, or
    // every purchase would look like prolonging.
    const start = plan.value === account.accountType ? Math.max(account.planExpires ?? 0, Date.now()) : Date.now();
    account.planExpires = start + days * DAY_IN_MS;
    account.accountType = plan.value;
    if (plan.value === 2 && account.homepageRest) {
      // Time on the homepage that was put aside starts to run again with this plan. It is cleared
      // next, so that a later purchase does not grant it twice.
      account.homepageUntil = Date.now() + account.homepageRest;
      account.homepageRest = undefined;
    }
    return { ok: 1 };
  },
};

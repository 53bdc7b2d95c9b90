/*
 * Sells business accounts a place on the homepage, paid from the wallet, and describes it to two
 * screens that expect different answers. The state is `homepageUntil` on the account, in
 * milliseconds: while it lies ahead the place is taken, otherwise it can be bought. Describing
 * changes nothing; buying charges the wallet first and then writes the new end. If the plan ends
 * sooner, the shown date is cut to that day and a note about the remaining days is added, but the
 * stored end stays as it is.
 */
import { type Call, type Service, text, type Texts } from '../common/call';
import type { Account } from '../common/state';
import { DAY_IN_MS } from '../common/time';
import { day, money } from '../common/written';
import { me } from '../people/me';
import { charge } from './Wallet';

/**
 * Both the charge and the displayed price come from here, so they can't drift apart.
 */
const PRICE = 5000;
/**
 * Sets the real end of the place as well as the texts. The Russian word form is fixed and fits 30,
 * but 31 would need another one.
 */
const DAYS = 30;

/**
 * `labels` is read by position, price first and then duration. `satisfies` checks the entries but
 * keeps their exact types, so taking the two labels apart stays typed.
 */
const texts = {
  title: ['Your business on the homepage', 'Ваш бизнес на главной странице', 'Ձեր բիզնեսը գլխավոր էջում'],
  about: [
    'Your logo is among the first things that visitors see.',
    'Ваш логотип — среди первого, что видят посетители.',
    'Ձեր լոգոն այցելուների տեսած առաջին բաների թվում է։',
  ],
  why: ['Why it pays off', 'Почему это выгодно', 'Ինչու է դա շահավետ'],
  seen: ['More people open your page', 'Вашу страницу открывает больше людей', 'Ավելի շատ մարդ է բացում Ձեր էջը'],
  known: ['People remember your name', 'Люди запоминают ваше название', 'Մարդիկ հիշում են Ձեր անունը'],
  everyDay: ['You are there day and night', 'Вы там круглосуточно', 'Դուք այնտեղ եք օր ու գիշեր'],
  duration: [`${DAYS} days`, `${DAYS} дней`, `${DAYS} օր`],
  place: ['Place my business', 'Разместить мой бизнес', 'Տեղադրել իմ բիզնեսը'],
  fromWallet: ['Paid from your wallet', 'Оплачивается из кошелька', 'Վճարվում է դրամապանակից'],
  placed: [
    'Your business is on the homepage',
    'Ваш бизнес на главной странице',
    'Ձեր բիզնեսը տեղադրված է գլխավոր էջում',
  ],
  rest: [
    'The place goes with your plan. The days that are left then come with the next one.',
    'Место действует, пока есть план. Оставшиеся дни вернутся со следующим.',
    'Տեղը գործում է պլանի հետ։ Մնացած օրերը կվերադառնան հաջորդի հետ։',
  ],
  notBusiness: ['This is for businesses', 'Это для бизнеса', 'Սա բիզնեսների համար է'],
  upgrade: [
    'With a business account you can place your logo on the homepage.',
    'С бизнес-аккаунтом можно разместить логотип на главной странице.',
    'Բիզնես հաշվով կարող եք Ձեր լոգոն տեղադրել գլխավոր էջում։',
  ],
  labels: [
    ['Price', 'Цена', 'Գին'],
    ['Duration', 'Длительность', 'Տևողություն'],
  ],
} as const satisfies Record<string, Texts | readonly Texts[]>;

/** The last day on the homepage: at the latest, the day on which the plan ends. */
const lastDay = (call: Call, { homepageUntil = 0, planExpires = Infinity }: Account) =>
  day(call, Math.min(homepageUntil, planExpires) / 1000);

/** Adds to `text` what happens with the remaining days, if the plan ends before the place on the homepage does. */
const withRest = ({ say }: Call, { homepageUntil = 0, planExpires = Infinity }: Account, text: Texts) =>
  homepageUntil > planExpires ? `${say(text)}\n${say(texts.rest)}` : say(text);

function untilText(call: Call, account: Account) {
  // Needs an account with a place, since a missing `homepageUntil` counts as 0 and would give a
  // day in 1970. With 30 days of the place and 10 of the plan left, the text names the day in 10
  // days and the note follows on the next line.
  const until = lastDay(call, account);
  return withRest(call, account, [`Until ${until}`, `До ${until}`, `Մինչև ${until}`]);
}

/**
 * A place that was never bought counts as 0 and so as over. The end of the plan isn't looked at
 * here.
 */
const isPlaced = ({ homepageUntil = 0 }: Account) => homepageUntil > Date.now();

/** The account with its place on the homepage, or with the one that it can buy now. */
const withPlace = (account: Account) =>
  isPlaced(account) ? account : { ...account, homepageUntil: Date.now() + DAYS * DAY_IN_MS };

/** For `HomepagePromotionBottomSheet`, which writes the labels of `params` itself. */
function describeForSheet(call: Call, account: Account) {
  const { say } = call;
  // The offer is worded as if the place were bought now, so a person whose plan ends in less than
  // 30 days reads about the remaining days before paying.
  const offer = {
    title: say(texts.title),
    title_description: withRest(call, withPlace(account), texts.about),
    promote_section: {
      title: say(texts.why),
      text1: say(texts.seen),
      text2: say(texts.known),
      text3: say(texts.everyDay),
    },
  };
  // No `active` here, and a price instead of an end date.
  if (!isPlaced(account)) return { ...offer, params: { price: money(PRICE), duration: say(texts.duration) } };
  return {
    ...offer,
    active: 1,
    status: 'APPROVED',
    params: { duration: say(texts.duration), valid_until: lastDay(call, account) },
  };
}

/** For `UserBusinessHomepageScreen`, which shows all texts as they come. */
function describeForPage(call: Call, account: Account) {
  const { say } = call;
  // `active` is the other way round than for the sheet: here a place that is already running gives
  // 0, and 1 goes with the offer and its button.
  if (isPlaced(account)) return { active: 0, title: say(texts.placed), info: untilText(call, account) };
  // This screen gets the translated labels themselves as the keys of `params`, where the sheet
  // gets fixed names.
  const [price, duration] = texts.labels.map(say);
  return {
    active: 1,
    title: say(texts.title),
    info: withRest(call, withPlace(account), texts.about),
    params: { [price]: money(PRICE), [duration]: say(texts.duration) },
    payment_note: say(texts.fromWallet),
    button_label: say(texts.place),
  };
}

/** The part of the service User that places a business on the homepage. */
export const HomepagePlacement: Service = {
  getBusinessHomepageInfo(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    // This comes before the two screens are told apart, so other accounts get the same answer on
    // both.
    if (account.accountType !== 2)
      return {
        active: 0,
        title: call.say(texts.notBusiness),
        description: call.say(texts.upgrade),
        info: call.say(texts.upgrade),
      };
    // Only `UserBusinessHomepageScreen` sends its language, which arrives as one parameter for each letter.
    return text(call, '0') ? describeForPage(call, account) : describeForSheet(call, account);
  },

  addBusinessToHomepage(call) {
    const account = me(call);
    if (account?.accountType !== 2) return { error_msg: call.say(texts.notBusiness) };
    // A running place can't be extended. The check stands before the charge, so a second press
    // costs nothing.
    if (isPlaced(account)) return { error_msg: call.say(texts.placed) };
    // `charge` gives back a text if the payment is refused. It has to come before the date is set,
    // or a refused payment would still leave the account with a place.
    const refusal = charge(call, PRICE, texts.title);
    if (refusal) return { error_msg: refusal };
    // `withPlace` returns a changed copy here, so the new end is carried over to the account
    // itself; the copy alone would be lost.
    account.homepageUntil = withPlace(account).homepageUntil;
    return { ok: 1, message: call.say(texts.placed), info: untilText(call, account) };
  },
};

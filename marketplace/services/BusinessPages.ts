/*
 * Provides the settings menu of an account and the four forms with which a business edits its
 * page, details, ad display and opening hours. Each form is made by `formOf` from its sections, a
 * function that reads the current values and one that writes them back. The same endpoint serves
 * both steps: a call without parts gets the form's description, and a call with parts is checked
 * and saved. The forms share `account.shop`, so each write copies it and replaces just its own
 * fields.
 */
import { FormRowType } from '../../src/api/endpoints/FormSchema';
import { AccountType, BusinessVerificationStatus } from '../../src/common/enums';
import { categories } from '../catalogue/categories';
import { type Call, same, type Service, type Texts } from '../common/call';
import type { Account, Hours, Values } from '../common/state';
import { describeForm, findFaults, type FormLook, readForm, type Section } from '../people/form';
import { me, signedOut } from '../people/me';
import { cityField } from '../people/resumes';
import { days } from './Sellers';

const { Address, AssetCover, AssetLogo, DayMonthYear, DaysOfTheWeek, Dropdown, Email, Text, Textarea } = FormRowType;

const texts = {
  settings: ['Settings', 'Настройки', 'Կարգավորումներ'],
  account: ['My account', 'Мой аккаунт', 'Իմ հաշիվը'],
  info: ['Business information', 'Информация о бизнесе', 'Բիզնեսի տվյալներ'],
  page: ['Business page', 'Бизнес-страница', 'Բիզնես էջ'],
  hours: ['Opening hours', 'Часы работы', 'Աշխատանքային ժամեր'],
  ads: ['Ad pages', 'Страницы объявлений', 'Հայտարարություններ'],
  company: ['Company verification', 'Проверка компании', 'Ընկերության հաստատում'],
  preview: ['How others see my page', 'Как видят мою страницу', 'Իմ էջի տեսքը'],
  note: [
    'Everybody who opens one of your ads can see your page.',
    'Вашу страницу видят все, кто открывает ваши объявления.',
    'Ձեր էջը տեսնում են բոլորը, ովքեր բացում են Ձեր հայտարարությունները։',
  ],
  noPaper: ['The certificate can’t be read.', 'Свидетельство не читается.', 'Վկայականն ընթեռնելի չէ։'],
  email: ['E-mail address', 'Электронная почта', 'Էլ. փոստի հասցե'],
  noAddress: ['This is no e-mail address.', 'Это не адрес электронной почты.', 'Սա էլ. փոստի հասցե չէ։'],
} satisfies Record<string, Texts>;

/**
 * The field names here are the keys that the `read` and `write` functions of `getBusinessPageForm`
 * use, so they have to change together.
 */
const pageSections: Section[] = [
  { fields: [{ name: 'cover', type: AssetCover, label: ['Cover', 'Обложка', 'Ֆոնային նկար'] }] },
  { fields: [{ name: 'logo', type: AssetLogo, label: ['Logo', 'Логотип', 'Լոգո'] }] },
  {
    fields: [
      { name: 'name', type: Text, label: ['Name', 'Название', 'Անվանում'], maxlength: 40, isNeeded: true },
      { name: 'about', type: Text, label: ['In a few words', 'В двух словах', 'Մի քանի բառով'], maxlength: 60 },
      cityField,
    ],
  },
  {
    description: [
      'Tell what you sell and why people come back.',
      'Расскажите, что вы продаёте и почему к вам возвращаются.',
      'Պատմեք, թե ինչ եք վաճառում և ինչու են մարդիկ վերադառնում։',
    ],
    fields: [{ name: 'description', type: Textarea, label: ['Description', 'Описание', 'Նկարագրություն'] }],
  },
];

/**
 * Until `businessInfo` holds a value of its own, the form starts with the account's `email` and
 * with `sells` rounded down to the ten, so 23 preselects category 20. Stored values are spread
 * later and win.
 */
const infoSections: Section[] = [
  {
    title: texts.info,
    fields: [
      {
        name: 'field',
        type: Dropdown,
        label: ['Field of work', 'Сфера деятельности', 'Գործունեության ոլորտ'],
        data: categories.filter(({ parent }) => !parent).map(({ title, id }) => [title, id]),
      },
      { name: 'founded', type: DayMonthYear, label: ['Founded', 'Основана', 'Հիմնադրվել է'], showDay: 0 },
      { name: 'email', type: Email, label: texts.email },
    ],
  },
  { fields: [{ name: 'address', type: Address, label: ['Address', 'Адрес', 'Հասցե'] }] },
];

/**
 * The values 1 and 2 of `display` stand for `isGrid` being false and true in the shop.
 */
const adSections: Section[] = [
  {
    title: ['On your page', 'На вашей странице', 'Ձեր էջում'],
    fields: [
      {
        name: 'display',
        type: Dropdown,
        label: ['Show ads as', 'Показывать объявления', 'Ցույց տալ հայտարարությունները'],
        data: [
          [['A list', 'Списком', 'Ցանկով'], 1],
          [['A gallery', 'Галереей', 'Պատկերասրահով'], 2],
        ],
      },
    ],
  },
  {
    title: ['News', 'Новости', 'Նորություններ'],
    fields: [
      {
        name: 'news',
        type: Textarea,
        label: ['Shown above your ads', 'Над вашими объявлениями', 'Ձեր հայտարարությունների վերևում'],
      },
    ],
  },
];

/**
 * 570 becomes "09:30". The remainder by 24 turns 1440 into "00:00" instead of "24:00".
 */
const timeOf = (minutes: number) =>
  [Math.floor(minutes / 60) % 24, minutes % 60].map((part) => String(part).padStart(2, '0')).join(':');

/** Every half hour, in minutes since midnight. "00:00" is 1440, the end of the day. */
const halfHours = Object.fromEntries(
  Array.from({ length: 48 }, (_, i) => (i + 1) * 30).map((minutes) => [timeOf(minutes), minutes]),
);

/**
 * Turns stored times back into the minutes that the choices use: ["09:00", "18:00"] becomes [540,
 * 1080] under the index of its day. Closed days are left out. A stored time must be on the half
 * hour, since `halfHours` has no entry for others.
 */
const hoursSections = ({ say }: Call, { shop }: Account): Section[] => [
  {
    fields: [
      {
        name: 'hours',
        type: DaysOfTheWeek,
        days: days.map(say),
        hours_from: halfHours,
        hours_to: halfHours,
        value: Object.fromEntries(
          (shop.hours ?? []).flatMap((day, i) => (day ? [[i, day.map((time) => halfHours[time])]] : [])),
        ),
      },
    ],
  },
];

/** A form of a business: its rows, their values, and what to do when it is saved. */
const formOf =
  (
    sectionsOf: (call: Call, account: Account) => Section[],
    read: (account: Account) => Values,
    write: (call: Call, account: Account, values: Values) => object | void,
    look?: FormLook,
  ): Service[string] =>
  (call) => {
    // The account is looked up on each call, so a form made once at load time works on whoever is
    // calling.
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    const sections = sectionsOf(call, account);
    // Having no parts means that the form is being opened, not saved.
    if (!call.parts.length) return describeForm(call, sections, read(account), look);
    const values = readForm(call, sections, read(account));
    // The order of this chain matters: `write` runs only if no faults were found, so a faulty form
    // changes nothing. `write` may still return errors of its own, and if it returns nothing, the
    // reply reports success.
    return findFaults(call, sections, values) ?? write(call, account, values) ?? { success: 1 };
  };

/**
 * A plain string goes through `same` to become a `Texts`, and a missing value is treated as an
 * empty string. Values that already are `Texts` stay as they are, which keeps their translations.
 */
const inAllLanguages = (written: Texts | string = ''): Texts => (typeof written === 'string' ? same(written) : written);

/**
 * An account without a `companyState` is shown as needing verification. A reason is added just for
 * the rejected state.
 */
function companyRow({ say }: Call, { companyState }: Account) {
  return {
    value: { name: 'company_verification', label: say(texts.company) },
    info: {
      type: companyState ?? BusinessVerificationStatus.NEEDS_VERIFICATION,
      title: say(texts.company),
      ...(companyState === BusinessVerificationStatus.REJECTED && { rejection_reasons: [say(texts.noPaper)] }),
    },
  };
}

/** The part of the service User with which a business edits its page. */
export const BusinessPages: Service = {
  getBusinessSettingsMenu(call) {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    const { say } = call;
    const row = (name: string, label: Texts) => ({ value: { name, label: say(label) } });
    // Decides on the group of page forms and on which preview the last row opens. The account and
    // verification rows are there for either type.
    const isBusiness = account.accountType === AccountType.BUSINESS;
    return {
      title: say(texts.settings),
      options: [
        { list: [row('my_account', texts.account), companyRow(call, account)] },
        ...(isBusiness
          ? [
              {
                list: [
                  row('business_page', texts.page),
                  row('business_info', texts.info),
                  row('hours', texts.hours),
                  row('adpages', texts.ads),
                ],
                info: say(texts.note),
              },
            ]
          : []),
        { list: [row(isBusiness ? 'my_business_page_preview' : 'profile_preview', texts.preview)] },
      ],
    };
  },

  getBusinessPageForm: formOf(
    () => pageSections,
    (account) => ({
      cover: account.shop.banner,
      logo: account.avatar,
      name: account.name,
      about: account.about,
      location: String(account.cityId ?? ''),
      description: account.shop.description,
    }),
    (call, account, { cover, logo, name, about, location, description }) => {
      account.avatar = call.say(logo ?? '');
      account.name = inAllLanguages(name);
      account.about = inAllLanguages(about);
      // An empty or non-numeric choice gives 0 or NaN, and both are stored as no city.
      account.cityId = Number(location) || undefined;
      // The spread keeps what the other forms have stored in the shop, such as the address and the
      // hours.
      account.shop = { ...account.shop, banner: call.say(cover ?? ''), description };
    },
  ),

  getBusinessInfoForm: formOf(
    () => infoSections,
    ({ businessInfo, email, sells, shop }) => ({
      email,
      field: sells ? String(sells - (sells % 10)) : '',
      ...businessInfo,
      address: shop.address,
    }),
    (call, account, { address = '', ...values }) => {
      const { email } = values;
      if (email && !/^\S+@\S+\.\S+$/.test(call.say(email)))
        return { errors: { email: { label: call.say(texts.email), message: call.say(texts.noAddress) } } };
      // Replaces the whole object with the form's values. The address was split off above because
      // it belongs to the shop.
      account.businessInfo = values;
      account.shop = { ...account.shop, address };
    },
    { hasCaptions: true },
  ),

  getBusinessAdPagesForm: formOf(
    () => adSections,
    ({ shop }) => ({ display: shop.isGrid ? '2' : '1', news: shop.news }),
    (_, account, { display, news }) => {
      account.shop = { ...account.shop, isGrid: display === '2', news };
    },
  ),

  getBusinessHoursForm: formOf(
    hoursSections,
    () => ({}),
    ({ body }, account) => {
      // Reads the body directly instead of the form's values. Mapping over `days` keeps closed
      // days as undefined, so each index still matches its weekday.
      const hours = days.map((_, day): Hours | undefined => {
        // Part 0 is the switch, 1 the opening and 2 the closing time. If day 2 is on with 570 and
        // no closing time, it becomes ["09:30", "18:00"]. Midnight arrives as 1440 and so isn't
        // mistaken for a missing time, as 0 would be by the `||` below.
        const [isOpen, from, to] = [0, 1, 2].map((part) => Number(body[`hours[${part}][${day}]`]));
        // A day that was switched on without times gets the usual ones.
        return isOpen ? [timeOf(from || 9 * 60), timeOf(to || 18 * 60)] : undefined;
      });
      // If no day is open, there are no opening hours.
      account.shop = { ...account.shop, hours: hours.some(Boolean) ? hours : undefined };
    },
  ),
};

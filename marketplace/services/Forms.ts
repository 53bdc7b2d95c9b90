/*
 * Answers twelve form methods with one shared handler. A call without parts gets the description
 * of the form: sections with their titles and order, and in each section rows keyed by their
 * names. A call with parts is taken as the filled-in form; its e-mail address is checked, and the
 * answer is either an error under that row's name or a short confirmation. The values that were
 * sent aren't kept, so the next description starts from the same fixed ones.
 */
import { type FormRow, FormRowType, type FormSchema } from '../../src/api/endpoints/FormSchema';
import type { Call, Service, Texts } from '../call';
import { photo } from '../cards';
import { regions } from '../seed/places';

/**
 * English, Russian and Armenian, in this order in every entry. `as const` keeps the number of
 * strings in the type, so an entry with a language missing doesn't pass for a complete one.
 */
const texts = {
  info: ['This is how others find you on Kelvo.', 'Так вас находят на Kelvo.', 'Այսպես Ձեզ գտնում են Kelvo-ում։'],
  logo: ['Logo', 'Логотип', 'Լոգո'],
  about: ['About you', 'О вас', 'Ձեր մասին'],
  aboutInfo: ['Shown on your page.', 'Показывается на вашей странице.', 'Ցուցադրվում է Ձեր էջում։'],
  name: ['Name', 'Название', 'Անվանում'],
  email: ['E-mail address', 'Электронная почта', 'Էլ. փոստի հասցե'],
  page: ['Short address', 'Короткий адрес', 'Կարճ հասցե'],
  description: ['Description', 'Описание', 'Նկարագրություն'],
  password: ['Password', 'Пароль', 'Գաղտնաբառ'],
  details: ['Details', 'Подробности', 'Մանրամասներ'],
  field: ['Field of work', 'Сфера деятельности', 'Գործունեության ոլորտ'],
  cars: ['Cars', 'Автомобили', 'Ավտոմեքենաներ'],
  homes: ['Real estate', 'Недвижимость', 'Անշարժ գույք'],
  other: ['Other', 'Другое', 'Այլ'],
  place: ['City', 'Город', 'Քաղաք'],
  legal: ['Legal address', 'Юридический адрес', 'Իրավաբանական հասցե'],
  operational: ['Operational address', 'Фактический адрес', 'Գործունեության հասցե'],
  founded: ['Founded on', 'Дата основания', 'Հիմնադրման ամսաթիվ'],
  news: ['News by e-mail', 'Новости по почте', 'Նորություններ էլ. փոստով'],
  newsInfo: ['At most once a month.', 'Не чаще раза в месяц.', 'Ամիսը մեկ անգամից ոչ հաճախ։'],
  phone: ['Show the phone number', 'Показывать телефон', 'Ցույց տալ հեռախոսահամարը'],
  phoneInfo: [
    'Everyone who opens your page sees it.',
    'Его увидит каждый, кто откроет вашу страницу.',
    'Այն կտեսնի յուրաքանչյուրը, ով կբացի Ձեր էջը։',
  ],
  papers: ['Papers', 'Документы', 'Փաստաթղթեր'],
  certificate: ['State register certificate', 'Свидетельство о регистрации', 'Գրանցման վկայական'],
  stamp: ['Stamp', 'Печать', 'Կնիք'],
  hours: ['Opening hours', 'Часы работы', 'Աշխատանքային ժամեր'],
  noAddress: ['This is no e-mail address.', 'Это не адрес электронной почты.', 'Սա էլ. փոստի հասցե չէ։'],
  saved: ['Saved', 'Сохранено', 'Պահպանված է'],
} as const;

/**
 * Monday comes first, and the positions count: the opening hours at the end of the form are keyed
 * by the same indexes, 0 for Monday to 6 for Sunday.
 */
const days: Texts[] = [
  ['Monday', 'Понедельник', 'Երկուշաբթի'],
  ['Tuesday', 'Вторник', 'Երեքշաբթի'],
  ['Wednesday', 'Среда', 'Չորեքշաբթի'],
  ['Thursday', 'Четверг', 'Հինգշաբթի'],
  ['Friday', 'Пятница', 'Ուրբաթ'],
  ['Saturday', 'Суббота', 'Շաբաթ'],
  ['Sunday', 'Воскресенье', 'Կիրակի'],
];

/** Every half hour of a part of the day; the server counts its minutes. */
const hours = (from: number, to: number) =>
  Object.fromEntries(
    Array.from({ length: (to - from) * 2 + 1 }, (_, i) => from * 60 + i * 30).map((minutes) => [
      `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`,
      minutes,
    ]),
  );

/**
 * Keys the rows by name and keeps their order, as the names aren't whole numbers. Names must be
 * unique within a section, since a later row would replace an earlier one with the same name.
 */
const rows = (...list: FormRow[]) => Object.fromEntries(list.map((row) => [row.name, row]));

/** One form with a row of every kind, for all screens whose own form isn't here yet. */
function describeForm(call: Call): FormSchema {
  // `say` is used apart from its call and is also handed to `map`, so it can't rely on `this`, and
  // there it gets the index as a second argument.
  const { say } = call;
  const { Address, Asset, AssetCover, AssetLogo, Checkbox, DayMonthYear, DaysOfTheWeek, Document } = FormRowType;
  const { Dropdown, Email, Password, Switch, Text, Textarea } = FormRowType;
  // A region without cities adds nothing. At least one city must be left, as the first one is read
  // below as the chosen value and for the legal address. The dropdown offers the first three, so
  // the chosen one is among them.
  const cities = regions.flatMap((region) => region.cities ?? []);

  // A section has to be named in `_sectionOrder` and have its rows under the same key. The hours
  // are minutes since midnight: `hours(7, 12)` gives 11 entries, from 7:00 as 420 to 12:00 as 720,
  // with both ends included. In the value, Monday to Friday have 540 and 1080, which is 9:00 to
  // 18:00, and both are found in their lists. Saturday opens at 600, which is 10:00, with the
  // closing time left blank, and Sunday has no entry.
  return {
    _sectionOrder: ['pictures', 'about', 'details', 'papers', 'hours'],
    _sectionTitles: {
      about: say(texts.about),
      details: say(texts.details),
      papers: say(texts.papers),
      hours: say(texts.hours),
    },
    _sectionDescriptions: { about: say(texts.aboutInfo) },
    info: say(texts.info),
    pictures: rows(
      { name: 'cover', type: AssetCover, value: '' },
      { name: 'logo', type: AssetLogo, label: say(texts.logo), value: photo(call, 'logo/3') },
    ),
    about: rows(
      {
        name: 'name',
        type: Text,
        label: say(texts.name),
        placeholder: say(texts.name),
        maxlength: 40,
        value: 'Auto Plus',
      },
      {
        name: 'email',
        type: Email,
        label: say(texts.email),
        placeholder: say(texts.email),
        value: 'hello@kelvo.example',
      },
      { name: 'page_name', type: Text, label: say(texts.page), placeholder: 'auto-plus', value: 'auto-plus' },
      { name: 'password', type: Password, label: say(texts.password), placeholder: say(texts.password), value: '' },
      { name: 'description', type: Textarea, label: say(texts.description), placeholder: say(texts.description) },
    ),
    details: rows(
      {
        name: 'field',
        type: Dropdown,
        label: say(texts.field),
        data: { [say(texts.cars)]: 1, [say(texts.homes)]: 2, [say(texts.other)]: 3 },
        value: 1,
      },
      {
        name: 'location',
        type: Dropdown,
        label: say(texts.place),
        data: Object.fromEntries(cities.slice(0, 3).map(({ title, id }) => [say(title), id])),
        value: cities[0].id,
      },
      {
        name: 'legal_address',
        type: Address,
        label: say(texts.legal),
        value: [0, `${say(['Abovyan St', 'ул. Абовяна', 'Աբովյան փող․'])}, ${say(cities[0].title)}`, '12'],
        geo: { lat: 40.1811, lng: 44.5136 },
      },
      { name: 'operational_address', type: Address, label: say(texts.operational), value: null },
      { name: 'founded', type: DayMonthYear, label: say(texts.founded), showDay: 1, value: [7, 5, 1990] },
      { name: 'news', type: Switch, label: say(texts.news), description: say(texts.newsInfo), value: 0 },
      {
        name: 'phone',
        type: Checkbox,
        label: say(texts.phone),
        description: say(texts.phoneInfo),
        showDescriptionOutside: 1,
        value: 1,
      },
    ),
    papers: rows(
      { name: 'certificate', type: Document, label: say(texts.certificate) },
      {
        name: 'stamp',
        type: Asset,
        label: say(texts.stamp),
        width: 400,
        height: 300,
        display_width: 60,
        resinfo: '400×300',
        value: photo(call, 'logo/5'),
      },
    ),
    hours: rows({
      name: 'hours',
      type: DaysOfTheWeek,
      days: days.map(say),
      hours_from: hours(7, 12),
      hours_to: hours(12, 23),
      value: { ...days.slice(0, 5).map(() => [540, 1080]), 5: [600, ''] },
    }),
  };
}

/** The description, or what becomes of a form that was filled in. */
function answerForm(call: Call) {
  // Both steps use the same method name, so the parts are the only sign that a form was sent.
  // Without this line, merely opening a form would be answered as saved.
  if (!call.parts.length) return describeForm(call);
  const { email } = call.body;
  if (typeof email === 'string' && !/^\S+@\S+\.\S+$/.test(email))
    return { errors: { email: { label: call.say(texts.email), message: call.say(texts.noAddress) } } };
  // Reached also when other fields are empty, since the e-mail address is the only one that is
  // checked.
  return { success: 1, message: call.say(texts.saved) };
}

/**
 * Puts the same function under every name, so a further form needs nothing but its name in the
 * list below.
 */
const answers = (...methods: string[]): Service => Object.fromEntries(methods.map((method) => [method, answerForm]));

/**
 * The handler looks only at the parts and the body, not at the name it was called by, so all of
 * these methods share the same rows and the same check.
 */
export const Forms = answers(
  'getBusinessAdPagesForm',
  'getBusinessHoursForm',
  'getBusinessInfoForm',
  'getBusinessPageForm',
  'getChangePasswordForm',
  'getCompanyVerificationDocumentsForm',
  'getCompanyVerificationInformationForm',
  'getEmployerInfoForm',
  'getResumeEditEducationForm',
  'getResumeEditLanguageForm',
  'getResumeEditPersonalInfoForm',
  'getResumeEditWorkExperienceForm',
);

/*
 * Defines the form sections for resumes and employers, and turns saved values into the texts that
 * readers see. The two halves meet in the field names: `resumeOf` and `employerOf` read values
 * under the names that the sections declare, so a renamed field must change in both. Dropdowns
 * save the number of an option as text, and `titleIn` finds its label again in the same option
 * list. The small builders at the top only shorten the definitions, and some sections are shared
 * between forms.
 */
import { type FormRow, FormRowType } from '../../src/api/endpoints/FormSchema';
import { readAmount } from '../../src/common/readAmount';
import { schedules } from '../catalogue/categories';
import { cities, regionOf } from '../catalogue/places';
import type { Call, Texts } from '../common/call';
import type { Account, Values } from '../common/state';
import { money, photo } from '../common/written';
import { type Field, type Section, titleIn } from './form';

const { Asset, Checkbox, DayMonthYear, Dropdown, Text, Textarea } = FormRowType;

/**
 * `more` is spread last, so it can add rules such as `isNeeded` or replace the defaults.
 */
const text = (name: string, label: Texts, more: Partial<Field> = {}): Field => ({ name, type: Text, label, ...more });
const choice = (name: string, label: Texts, data: Field['data'], more: Partial<Field> = {}): Field => ({
  ...{ name, type: Dropdown, label, data },
  ...more,
});
/**
 * The name is fixed, so a form can hold one such picture; both `resumeOf` and `employerOf` look
 * for it under `photo`.
 */
const picture = (label: Texts): Field => ({
  ...{ name: 'photo', type: Asset, label, width: 400, height: 400, display_width: 60 },
});
const longText = (name: string, label: Texts): Field => ({ name, type: Textarea, label });
/**
 * The value is still saved in three parts, day first, although the day isn't shown; `periodOf`
 * relies on that.
 */
const month = (name: string, label: Texts): Field => ({ name, type: DayMonthYear, label, showDay: 0 });

/**
 * Resumes and employers share this field, so `placeOf` can read `location` from either.
 */
export const cityField: Field = {
  name: 'location',
  type: Dropdown,
  label: ['City', 'Город', 'Քաղաք'],
  data: cities.map(({ title, id }) => [title, id]),
};

const scheduleOptions: Field['data'] = schedules.map(({ title, id }) => [title, id]);
/**
 * Saved values refer to these numbers, so renumbering would change what existing resumes say.
 * Labels must differ within each language, as `describeForm` uses them as keys and a repeated one
 * would replace the earlier option.
 */
const degrees: Field['data'] = [
  [['School', 'Школа', 'Դպրոց'], 1],
  [['Bachelor', 'Бакалавр', 'Բակալավր'], 2],
  [['Master', 'Магистр', 'Մագիստրոս'], 3],
];
const languages: Field['data'] = [
  [['Armenian', 'Армянский', 'Հայերեն'], 1],
  [['Russian', 'Русский', 'Ռուսերեն'], 2],
  [['English', 'Английский', 'Անգլերեն'], 3],
  [['French', 'Французский', 'Ֆրանսերեն'], 4],
];
const levels: Field['data'] = [
  [['Beginner', 'Начальный', 'Սկսնակ'], 1],
  [['Intermediate', 'Средний', 'Միջին'], 3],
  [['Fluent', 'Свободный', 'Ազատ'], 5],
];
const employerTypes: Field['data'] = [
  [['Direct employer', 'Прямой работодатель', 'Ուղղակի գործատու'], 1],
  [['Agency', 'Агентство', 'Գործակալություն'], 2],
];
const sizes: Field['data'] = [
  [['Up to 50 employees', 'До 50 сотрудников', 'Մինչև 50 աշխատակից'], 1],
  [['50–100 employees', '50–100 сотрудников', '50–100 աշխատակից'], 2],
  [['More than 100 employees', 'Более 100 сотрудников', 'Ավելի քան 100 աշխատակից'], 3],
];

/**
 * Education uses this section as it is; jobs copy it and add `is_current`, so a change here
 * reaches both.
 */
const period: Section = {
  title: ['Period', 'Период', 'Ժամանակահատված'],
  fields: [month('from', ['From', 'С', 'Սկսած']), month('to', ['To', 'По', 'Մինչև'])],
};
/**
 * Shared by jobs, education and employers.
 */
const details: Section = { fields: [longText('description', ['Description', 'Описание', 'Նկարագրություն'])] };

/**
 * `isAmount` makes `findFaults` refuse a salary that `readAmount` can't read, which is also how
 * `resumeOf` reads it.
 */
export const personSections: Section[] = [
  {
    fields: [
      picture(['Photo', 'Фото', 'Լուսանկար']),
      text('name', ['Name', 'Имя', 'Անուն'], { isNeeded: true, maxlength: 60 }),
      cityField,
      choice('schedule', ['Schedule', 'График', 'Գրաֆիկ'], scheduleOptions),
      text('salary', ['Expected salary, ֏', 'Желаемая зарплата, ֏', 'Ակնկալվող աշխատավարձ, ֏'], {
        maxlength: 9,
        isAmount: true,
      }),
    ],
  },
  { fields: [longText('about', ['About me', 'Обо мне', 'Իմ մասին'])] },
];

/** The forms for entries: 1 jobs, 2 education, 3 languages. */
export const entrySections: Record<1 | 2 | 3, Section[]> = {
  1: [
    {
      fields: [
        text('job_title', ['Position', 'Должность', 'Պաշտոն'], { isNeeded: true }),
        text('company_name', ['Company', 'Компания', 'Ընկերություն'], { isNeeded: true }),
      ],
    },
    {
      ...period,
      fields: [
        ...period.fields,
        {
          name: 'is_current',
          type: Checkbox,
          label: ['I work here now', 'Работаю здесь сейчас', 'Այժմ աշխատում եմ այստեղ'],
        },
      ],
    },
    details,
  ],
  2: [
    {
      fields: [
        choice('degree', ['Degree', 'Степень', 'Աստիճան'], degrees, { isNeeded: true }),
        text('school_name', ['School', 'Учебное заведение', 'Ուսումնական հաստատություն'], { isNeeded: true }),
      ],
    },
    period,
    details,
  ],
  3: [
    {
      fields: [
        choice('language', ['Language', 'Язык', 'Լեզու'], languages, { isNeeded: true }),
        choice('level', ['Level', 'Уровень', 'Մակարդակ'], levels),
      ],
    },
  ],
};

/**
 * The second section is the shared `details`, so the employer's text is saved as `description`,
 * not as `about` like a person's.
 */
export const employerSections: Section[] = [
  {
    fields: [
      picture(['Logo', 'Логотип', 'Լոգո']),
      text('name', ['Name', 'Название', 'Անվանում'], { isNeeded: true }),
      choice('type', ['Kind of employer', 'Вид работодателя', 'Գործատուի տեսակը'], employerTypes),
      cityField,
      choice('size', ['Size', 'Размер', 'Չափը'], sizes),
    ],
  },
  details,
];

/**
 * Region first, then city. `location` is an id saved as text, hence `String(id)`; without a
 * matching city the result is undefined.
 */
const placeOf = ({ say }: Call, { location }: Values) => {
  const city = cities.find(({ id }) => String(id) === location);
  return city && `${say(regionOf(city.id).title)}, ${say(city.title)}`;
};

/**
 * The end of a period that still goes on; a text here, not the clock function of the same name
 * used elsewhere.
 */
const now: Texts = ['now', 'сейчас', 'այժմ'];

/** "03/2021 – 02/2024" */
function periodOf({ say }: Call, { from, to, is_current: isCurrent }: Values) {
  // Skips the day and pads the month: "1,3,2021" becomes "03/2021". Without a year there is
  // nothing to write.
  const write = (date: FormRow['value']) => {
    const [, month, year] = String(date ?? '').split(',');
    return year && `${month.padStart(2, '0')}/${year}`;
  };
  // A ticked `is_current` wins over a saved end date, and a missing end also counts as ongoing.
  // Without a start, the whole period stays empty, even if an end was saved.
  const end = isCurrent === '1' || !to ? say(now) : write(to);
  return from ? `${write(from)} – ${end}` : '';
}

/**
 * A resume, or an empty object if the person has none. For readers (`isRead`), it shows the name of the account if the
 * resume itself has none.
 */
export function resumeOf(call: Call, account?: Account, isRead = account?.id !== call.userId) {
  // Must come before the destructuring below, which needs a saved resume.
  if (!account?.resume) return {};
  const { say } = call;
  // The keys 1 to 3 are the same kinds of entries as in `entrySections`.
  const { person, 1: jobs, 2: schools, 3: spoken } = account.resume;
  // A missing or zero salary leaves `info2` an empty list instead of an object.
  const salary = readAmount(person.salary);
  return {
    ...(person.photo && { photo: photo(call, say(person.photo)) }),
    name: say(person.name || (isRead ? account.name : '')),
    location: placeOf(call, person),
    info1: [titleIn(scheduleOptions, person.schedule)].filter(Boolean).map(say),
    info2: salary ? { salary: money(salary) } : [],
    about: say(person.about ?? ''),
    // A record is sorted by its numeric keys, so the oldest entry comes first.
    jobs: Object.fromEntries(
      jobs.map(({ id, values }) => [
        id,
        {
          id,
          job_title: say(values.job_title ?? ''),
          company_name: say(values.company_name ?? ''),
          date: periodOf(call, values),
          description: say(values.description ?? ''),
        },
      ]),
    ),
    education: schools.map(({ id, values }) => ({
      id,
      degree: say(titleIn(degrees, values.degree)),
      school_name: say(values.school_name ?? ''),
      date: periodOf(call, values),
      description: say(values.description ?? ''),
    })),
    languages: spoken.map(({ id, values }) => ({
      id,
      title: say(titleIn(languages, values.language)),
      level: say(titleIn(levels, values.level)),
    })),
  };
}

/**
 * Unlike `resumeOf`, it never falls back to the account's name.
 */
export function employerOf(call: Call, account?: Account) {
  const values = account?.employer;
  // An account without employer details gives an empty object, as with resumes.
  if (!values) return {};
  const { say } = call;
  // `titleIn` gives an empty text if no size was chosen; `filter` drops it, so `info` is an empty
  // list rather than one with a blank line.
  return {
    ...(values.photo && { photo: photo(call, say(values.photo)) }),
    name: say(values.name ?? ''),
    type: say(titleIn(employerTypes, values.type)),
    location: placeOf(call, values),
    info: [titleIn(sizes, values.size)].filter(Boolean).map(say),
    description: say(values.description ?? ''),
  };
}

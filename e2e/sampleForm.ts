/*
 * Builds one complete form schema whose rows cover the different row types, for use as sample
 * data. Each section is a map of rows keyed by name, and `_sectionOrder` lists the section keys in
 * sequence. The city options come from the marketplace catalogue, and the picture addresses are
 * made by appending a path to the given address, which therefore has to end with a slash.
 */
import { type FormRow, FormRowType, type FormSchema } from '../src/api/endpoints/FormSchema';
import { cities } from '../marketplace/catalogue/places';

/**
 * The position is the key of a day in the value of the opening hours: 0 is Monday, 5 is Saturday.
 * Reordering the names would move the sample hours to other days.
 */
const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

/** Every half hour from `from` to `to`, with its minutes since midnight: `{ '9:30': 570 }`. */
const hours = (from: number, to: number) =>
  Object.fromEntries(
    Array.from({ length: (to - from) * 2 + 1 }, (_, i) => from * 60 + i * 30).map((minutes) => [
      `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`,
      minutes,
    ]),
  );

/**
 * Keeps the rows in the order given. Two rows with the same name would collapse into one, with the
 * later row's content.
 */
const rows = (...list: FormRow[]) => Object.fromEntries(list.map((row) => [row.name, row]));

/** A form with all types of rows. Its pictures come from the marketplace. */
export function sampleForm(marketplaceUrl: string): FormSchema {
  const { Address, Asset, AssetCover, AssetLogo, Checkbox, DayMonthYear, DaysOfTheWeek, Document } = FormRowType;
  const { Dropdown, Email, Password, Switch, Text, Textarea } = FormRowType;

  // In the opening hours, spreading the mapped array gives the keys 0 to 4, so Monday to Friday
  // get [540, 1080], which is 9:00 to 18:00. Saturday starts at 600, or 10:00, and Sunday has no
  // entry. Starting times must lie within 420 to 720 and closing times within 720 to 1380 to match
  // an option. The chosen city is the first of the three offered, so the catalogue can't be empty.
  return {
    _sectionOrder: ['pictures', 'about', 'details', 'papers', 'hours'],
    _sectionTitles: {
      about: 'About you',
      details: 'Details',
      papers: 'Papers',
      hours: 'Opening hours',
    },
    _sectionDescriptions: { about: 'Shown on your page.' },
    info: 'This is how others find you on Kelvo.',
    pictures: rows(
      { name: 'cover', type: AssetCover, value: '' },
      { name: 'logo', type: AssetLogo, label: 'Logo', value: `${marketplaceUrl}photos/logo/3.svg` },
    ),
    about: rows(
      {
        name: 'name',
        type: Text,
        label: 'Name',
        placeholder: 'Name',
        maxlength: 40,
        value: 'Auto Plus',
      },
      {
        name: 'email',
        type: Email,
        label: 'E-mail address',
        placeholder: 'E-mail address',
        value: 'hello@kelvo.example',
      },
      { name: 'page_name', type: Text, label: 'Short address', placeholder: 'auto-plus', value: 'auto-plus' },
      { name: 'password', type: Password, label: 'Password', placeholder: 'Password', value: '' },
      { name: 'description', type: Textarea, label: 'Description', placeholder: 'Description' },
    ),
    details: rows(
      {
        name: 'field',
        type: Dropdown,
        label: 'Field of work',
        data: { Cars: 1, 'Real estate': 2, Other: 3 },
        value: 1,
      },
      {
        name: 'location',
        type: Dropdown,
        label: 'City',
        data: Object.fromEntries(cities.slice(0, 3).map(({ title, id }) => [title[0], id])),
        value: cities[0].id,
      },
      {
        name: 'legal_address',
        type: Address,
        label: 'Legal address',
        value: [0, `Abovyan St, ${cities[0].title[0]}`, '12'],
        geo: { lat: 40.1811, lng: 44.5136 },
      },
      { name: 'operational_address', type: Address, label: 'Operational address', value: null },
      { name: 'founded', type: DayMonthYear, label: 'Founded on', showDay: 1, value: [7, 5, 1990] },
      { name: 'news', type: Switch, label: 'News by e-mail', description: 'At most once a month.', value: 0 },
      {
        name: 'phone',
        type: Checkbox,
        label: 'Show the phone number',
        description: 'Everyone who opens your page sees it.',
        showDescriptionOutside: 1,
        value: 1,
      },
    ),
    papers: rows(
      { name: 'certificate', type: Document, label: 'State register certificate' },
      {
        name: 'stamp',
        type: Asset,
        label: 'Stamp',
        width: 400,
        height: 300,
        display_width: 60,
        resinfo: '400×300',
        value: `${marketplaceUrl}photos/logo/5.svg`,
      },
    ),
    hours: rows({
      name: 'hours',
      type: DaysOfTheWeek,
      days,
      hours_from: hours(7, 12),
      hours_to: hours(12, 23),
      value: { ...days.slice(0, 5).map(() => [540, 1080]), 5: [600, ''] },
    }),
  };
}

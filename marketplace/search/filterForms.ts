/*
 * Builds the filter form of a search, in the language of the call. Rows that don't depend on a
 * category's own fields come first, and the sections made from the fields of its ad form are added
 * to them. Row names double as query parameters: `filterAds` tests ads by them, and
 * `describeChoices` reads the chosen values back through the same rows. Some rows depend on the
 * query itself, as models are listed only for chosen brands and generations only for chosen
 * models.
 */
import type { DependentEntry, FilterForm, FilterFormRow, IdPair } from '@/api/endpoints/FilterForm';
import {
  type AdField,
  area,
  bodies,
  cars,
  colour,
  colours,
  condition,
  experience,
  floor,
  fuels,
  isConditioned,
  jobs,
  kindOf,
  model,
  type Option,
  optionsIn,
  registration,
  rooms,
  roomsField,
  schedule,
  tireSize,
  year,
} from '../ads/adFields';
import { carBrands, findBrand, generations, motorcycleBrands } from '../catalogue/brands';
import { type Category, homes } from '../catalogue/categories';
import { locationList } from '../catalogue/places';
import { type Call, text, type Texts } from '../common/call';
import { currencyOptions } from '../common/currencies';

type Row = FilterFormRow;

const from: Texts = ['From', 'От', 'Սկսած'];
const to: Texts = ['To', 'До', 'Մինչև'];
const brandLabel: Texts = ['Brand', 'Марка', 'Մակնիշ'];

/** A field of the ad form, or one that only searches have. */
type Choice = Pick<AdField, 'label' | 'options'>;

/** Writes the rows of a form in the call's language. */
function rowsIn(call: Call) {
  const { say } = call;
  // The labels are the keys and the parameters the values, for example From: `year1` and To:
  // `year2`. `describeChoices` relies on the lower bound being first.
  const bounds = (name: string) => ({ [say(from)]: `${name}1`, [say(to)]: `${name}2` }) as Row['data'];
  return {
    range: (name: string, title: Texts): Row => ({ name, title: say(title), type: 'range_int', data: bounds(name) }),
    // The id is also the text shown, so this suits only options whose id is the number itself,
    // such as years.
    rangeList: (name: string, { label, options = [] }: Choice): Row => ({
      name,
      title: say(label),
      type: 'range_list',
      data: bounds(name),
      values: options.map(({ id }) => ({ key: id, value: id })),
    }),
    // `more` is spread last and can replace what is set here, as the rooms do with `data`.
    list: (name: string, { label, options = [] }: Choice, more?: Partial<Row>): Row => ({
      name,
      title: say(label),
      type: 'list',
      data: optionsIn(call, options),
      ...more,
    }),
    radio: (name: string, { label, options = [] }: Choice, more?: Partial<Row>): Row => ({
      name,
      title: say(label),
      type: 'radiogroup',
      data: optionsIn(call, options),
      ...more,
    }),
    checkbox: (name: string, title: Texts): Row => ({ name, title: say(title), type: 'checkbox' }),
  };
}

/**
 * Splitting an empty text gives one empty string; without the filter it would become the id 0.
 */
const idsIn = (call: Call, name: string) => text(call, name).split(',').filter(Boolean).map(Number);

/**
 * Ids of unknown brands are skipped, so an outdated query still gives a valid list.
 */
const modelsOf = (brandIds: number[]): DependentEntry[] =>
  brandIds.flatMap((id) => {
    const brand = findBrand(id);
    return brand ? [{ brand_id: id, models: brand.models.map((model): IdPair => [model.title, model.id]) }] : [];
  });

/**
 * Titles are the keys, so two brands with the same title would leave only the last one.
 */
const brandOptions = (brands: typeof carBrands) => Object.fromEntries(brands.map(({ id, title }) => [title, id]));

/**
 * The list of models stays empty until the query has a `bid`, so the form has to be built again
 * when the brand changes.
 */
function brandRows(call: Call, brands: typeof carBrands): FilterForm['brand'] {
  const { say } = call;
  return [
    {
      name: 'bid',
      title: say(brandLabel),
      data: { list: brandOptions(brands) },
      popular_brands: { title: say(['Popular', 'Популярные', 'Հայտնի']), list: brandOptions(brands.slice(0, 2)) },
      multiselect: 3,
    },
    { name: 'mid', title: say(model.label), data: { list: modelsOf(idsIn(call, 'bid')) } },
  ];
}

/** The second and third row appear once the row before has a value. */
function compatRows(call: Call): FilterForm['compat'] {
  const { say } = call;
  // Generations need both: a model left in the query after its brand was removed doesn't bring up
  // the third row.
  const [brands, models] = [idsIn(call, 'cc_bid'), idsIn(call, 'cc_mid')];
  // A generation's id is the model's id followed by its position: the second one of model 23 is
  // 232. The generated ads write `car_compat` in the same way. With more than ten generations, ids
  // would run into those of the next model.
  const ofModel = (id: number): DependentEntry => ({
    model_id: id,
    generations: generations.map((title, i): IdPair => [title, id * 10 + i + 1]),
  });
  return {
    options: { title: say(['Fits the car', 'Подходит к машине', 'Համապատասխանում է մեքենային']) },
    data: [
      { name: 'cc_bid', title: say(brandLabel), data: brandOptions(carBrands), multiselect: 3 },
      ...(brands.length ? [{ name: 'cc_mid', title: say(model.label), data: { list: modelsOf(brands) } }] : []),
      ...(brands.length && models.length
        ? [{ name: 'cc_gid', title: say(['Generation', 'Поколение', 'Սերունդ']), data: { list: models.map(ofModel) } }]
        : []),
    ],
  };
}

/** The category's own filters, made from the fields of its ad form. */
function ownSections(call: Call, category: Category): FilterForm {
  const { say } = call;
  const { id, subTypes = [] } = category;
  const { range, rangeList, list, radio } = rowsIn(call);
  // Condition and subtype share the parameter `sid`, so a category may offer only one of them.
  const newOrUsed = list('sid', condition);

  // The first branch that fits returns, so a category gets the sections of one group only.
  if (cars.includes(id)) {
    return {
      brand: brandRows(call, carBrands),
      carreg: list('carreg', registration),
      condition: newOrUsed,
      attr: [
        {
          sectionTitle: say(['Car', 'Автомобиль', 'Ավտոմեքենա']),
          data: [
            rangeList('year', year),
            range('mileage', ['Mileage, km', 'Пробег, км', 'Վազք, կմ']),
            list('fuel', { label: ['Fuel', 'Топливо', 'Վառելիք'], options: fuels }, { multi_select: 2 }),
          ],
        },
        {
          sectionTitle: say(['Look', 'Внешний вид', 'Արտաքին տեսք']),
          data: [
            list('body', { label: ['Body', 'Кузов', 'Թափք'], options: bodies }),
            list('color', colour, { multi_select: colours.length }),
          ],
        },
      ],
    };
  }
  if (id === 15) return { brand: brandRows(call, motorcycleBrands) };
  if (homes.includes(id)) {
    const all = { key: say(['Any number', 'Любое число', 'Ցանկացած թիվ']), value: 0 };
    // The rows of `sq_price` are named `sqprice`, which gives the parameters `sqprice1` and
    // `sqprice2` that `filterAds` has tests for. Category 22 gets no floor, as its generated ads
    // are houses without one.
    return {
      sq_price: range('sqprice', ['Price per m²', 'Цена за м²', 'Գինը մեկ մ²-ի համար']),
      attr: [
        list('rooms', roomsField, {
          multi_select: 6,
          data: [all, ...rooms.map(({ id: value, title }) => ({ key: say(title), value }))],
        }),
        range('area', area.label),
        ...(id === 22 ? [] : [range('floor', floor.label)]),
      ],
    };
  }
  if (jobs.includes(id)) {
    return {
      attr: [radio('schedule', schedule), range('experience', experience.label)],
    };
  }
  // Subtypes are either kinds of things or stand for new and used. Only in the second case does
  // the category get the condition row below.
  if (subTypes.length && !isConditioned(category)) return { subtype: list('sid', kindOf(category)) };
  // Spreading 0 or false adds nothing, so a category without subtypes or special parts gets an
  // empty object.
  return {
    ...(subTypes.length && { condition: newOrUsed }),
    ...(id === 131 && { compat: compatRows(call) }),
    ...(id === 132 && { attr: [list('size', tireSize)] }),
  };
}

/**
 * The ids are those that `sortAds` knows. It has no entry for 3 and falls back to the newest ads
 * first, which is also the order for a missing or unknown id.
 */
const orders: Option[] = [
  { id: 3, title: ['Newest', 'Сначала новые', 'Նորերը սկզբում'] },
  { id: 1, title: ['Cheapest', 'Сначала дешёвые', 'Էժանները սկզբում'] },
  { id: 2, title: ['Most expensive', 'Сначала дорогие', 'Թանկերը սկզբում'] },
];
const carOrders: Option[] = [
  { id: 4, title: ['Year of make', 'По году выпуска', 'Ըստ տարեթվի'] },
  { id: 5, title: ['Lowest mileage', 'С малым пробегом', 'Փոքր վազքով'] },
];
/** The ways to sort the ads of a category; the first one is the default. */
export const orderOf = (category?: Category) =>
  ({
    label: ['Sort by', 'Сортировка', 'Դասավորել'],
    options: [...orders, ...(category && cars.includes(category.id) ? carOrders : [])],
  }) satisfies Choice;

/**
 * The test in `filterAds` compares these ids: an account with an `accountType` counts as 2, any
 * other as 1.
 */
const seller: Choice = {
  label: ['Seller', 'Продавец', 'Վաճառող'],
  options: [
    { id: 1, title: ['Private', 'Частные лица', 'Անհատներ'] },
    { id: 2, title: ['Business', 'Компании', 'Ընկերություններ'] },
  ],
};

/**
 * Without a category, only the common rows are returned.
 */
export function filterForm(call: Call, category?: Category): FilterForm {
  const { say } = call;
  const { range, radio, checkbox } = rowsIn(call);
  // For jobs the price row is only titled differently. Its parameters remain `price1` and
  // `price2`, so filtering and describing work unchanged.
  const isJob = !!category && jobs.includes(category.id);

  return {
    category: { title: say(['Category', 'Категория', 'Բաժին']) },
    location: { name: 'n', title: say(['Location', 'Местоположение', 'Վայր']), data: locationList(call) },
    show_only: [
      checkbox('verified', ['From verified users', 'От проверенных пользователей', 'Հաստատված օգտատերերից']),
      ...(isJob ? [] : [checkbox('photo', ['With photos', 'С фото', 'Լուսանկարներով'])]),
      radio('seller', seller),
    ],
    sort_by: [radio('srt', orderOf(category), { default: 3 })],
    price: range('price', isJob ? ['Salary', 'Зарплата', 'Աշխատավարձ'] : ['Price', 'Цена', 'Գին']),
    currency: { name: 'crc', data: currencyOptions },
    ...(category && ownSections(call, category)),
  };
}

/*
 * Builds the filter form of a category in the language of the call. filterForm lays out the
 * sections that categories share and spreads over them what ownSections picks by category id. Both
 * write their rows with the builders from rowsIn. The name of a row is the search parameter it
 * fills, and filterAds tests ads by many of these names. The model and compatibility rows also
 * read earlier choices from the call, so that they offer only what hangs on them.
 */
import type { DependentEntry, FilterForm, FilterFormRow, IdPair } from '@/api/endpoints/FilterForm';
import type { LocationList } from '@/api/endpoints/LocationList';
import { type Call, text, type Texts } from './call';
import { currencyOptions } from './currencies';
import { carBrands, colours, conditions } from './seed/ads';
import { type Category, homes } from './seed/categories';
import { regions } from './seed/places';

type Label = Texts | string;
type Row = FilterFormRow;

/**
 * Titles of the two ends of a range. Like the other labels in three languages here, they run
 * English, Russian, Armenian.
 */
const from: Texts = ['From', 'От', 'Սկսած'];
const to: Texts = ['To', 'До', 'Մինչև'];

/**
 * Offered for every model alike. compatRows makes ids from the positions, so a new one belongs at
 * the end.
 */
const generations = ['I (2004 – 2011)', 'II (2012 – 2018)', 'III (2019 – 2026)'];
/**
 * A choice is numbered by its place, counted from 1, so Diesel is 2. filterAds compares such
 * numbers with those in the ads, so inserting or reordering labels changes what a saved number
 * means.
 */
const fuels: Label[] = [
  ['Petrol', 'Бензин', 'Բենզին'],
  ['Diesel', 'Дизель', 'Դիզել'],
  ['Hybrid', 'Гибрид', 'Հիբրիդ'],
  ['Electric', 'Электро', 'Էլեկտրական'],
];
const bodies: Label[] = [
  ['Sedan', 'Седан', 'Սեդան'],
  ['Hatchback', 'Хэтчбек', 'Հետչբեք'],
  ['SUV', 'Внедорожник', 'Ամենագնաց'],
  ['Estate', 'Универсал', 'Ունիվերսալ'],
  ['Coupe', 'Купе', 'Կուպե'],
];
const registrations: Label[] = [
  ['Registered in Armenia', 'С армянским учётом', 'Հաշվառված է Հայաստանում'],
  ['Customs cleared', 'Растаможен', 'Մաքսազերծված'],
  ['Not cleared', 'Не растаможен', 'Չմաքսազերծված'],
];
const schedules: Label[] = [
  ['Full time', 'Полный день', 'Լրիվ դրույք'],
  ['Part time', 'Неполный день', 'Կես դրույք'],
  ['Remote', 'Удалённо', 'Հեռավար'],
];
/**
 * Six widths for each of six rims, with a lower middle figure for larger rims and for widths above
 * 190. Width 205 on rim 16 gives 115 - 48 - 5 = 62, so "205/62 R16".
 */
const tireSizes = [13, 14, 15, 16, 17, 18].flatMap((rim) =>
  [165, 175, 185, 195, 205, 215].map((width) => `${width}/${115 - rim * 3 - (width > 190 ? 5 : 0)} R${rim}`),
);

/**
 * Category ids. They decide both the sections in ownSections and, in filterForm, the salary title
 * and the missing photo switch.
 */
const jobs = [61, 62];

/**
 * Newest first, from 2026 down to 2026 - 22 = 2004.
 */
const years = Array.from({ length: 23 }, (_, i) => ({ key: 2026 - i, value: 2026 - i }));

/** Writes the rows of a form in the call's language. */
function rowsIn({ say }: Call) {
  // The written labels become keys, so two that read the same in one language would merge and keep
  // only the later number.
  const options = (labels: readonly Label[]) => Object.fromEntries(labels.map((label, i) => [say(label), i + 1]));
  // For "mileage" the names are mileage1 and mileage2, which filterAds takes as the least and the
  // greatest value allowed.
  const bounds = (name: string) => ({ [say(from)]: `${name}1`, [say(to)]: `${name}2` }) as Row['data'];
  return {
    options,
    range: (name: string, title: Label): Row => ({ name, title: say(title), type: 'range_int', data: bounds(name) }),
    rangeList: (name: string, title: Label, values: Row['values']): Row => ({
      name,
      title: say(title),
      type: 'range_list',
      data: bounds(name),
      values,
    }),
    // Fields in more come last, so they win over the ones set here.
    list: (name: string, title: Label, labels: readonly Label[], more?: Partial<Row>): Row => ({
      name,
      title: say(title),
      type: 'list',
      data: options(labels),
      ...more,
    }),
    radio: (name: string, title: Label, data: Row['data'], more?: Partial<Row>): Row => ({
      name,
      title: say(title),
      type: 'radiogroup',
      data,
      ...more,
    }),
    checkbox: (name: string, title: Label): Row => ({ name, title: say(title), type: 'checkbox' }),
  };
}

/**
 * "3,5" gives [3, 5]. Dropping empty parts matters when nothing is chosen: Number('') is 0, which
 * would count as one chosen id.
 */
const idsIn = (call: Call, name: string) => text(call, name).split(',').filter(Boolean).map(Number);

/**
 * Keeps the order of carBrands, whatever order the ids come in, and passes over ids that no brand
 * has.
 */
const modelsOf = (brandIds: number[]): DependentEntry[] =>
  carBrands
    .filter(({ id }) => brandIds.includes(id))
    .map(({ id, models }) => ({ brand_id: id, models: models.map((model): IdPair => [model.title, model.id]) }));

const brandOptions = (brands = carBrands) => Object.fromEntries(brands.map(({ id, title }) => [title, id]));

/**
 * The model row is present even before a brand is chosen, with an empty list. The popular brands
 * are simply the first two of carBrands, so its order matters here.
 */
function brandRows(call: Call): FilterForm['brand'] {
  const { say } = call;
  return [
    {
      name: 'bid',
      title: say(['Brand', 'Марка', 'Մակնիշ']),
      data: { list: brandOptions() },
      popular_brands: { title: say(['Popular', 'Популярные', 'Հայտնի']), list: brandOptions(carBrands.slice(0, 2)) },
      multiselect: 3,
    },
    { name: 'mid', title: say(['Model', 'Модель', 'Մոդել']), data: { list: modelsOf(idsIn(call, 'bid')) } },
  ];
}

/** The rows below the first one appear with the choice that they hang on. */
function compatRows(call: Call): FilterForm['compat'] {
  const { say } = call;
  // Models count only together with a brand: a cc_mid left over without any cc_bid brings up
  // neither of the lower rows.
  const [brands, models] = [idsIn(call, 'cc_bid'), idsIn(call, 'cc_mid')];
  // Model 7 gets generations 71, 72 and 73. The ids stay distinct for up to ten generations; an
  // eleventh of model 7 would be 81, the first of model 8.
  const ofModel = (id: number): DependentEntry => ({
    model_id: id,
    generations: generations.map((title, i): IdPair => [title, id * 10 + i + 1]),
  });
  return {
    options: { title: say(['Fits the car', 'Подходит к машине', 'Համապատասխանում է մեքենային']) },
    data: [
      { name: 'cc_bid', title: say(['Brand', 'Марка', 'Մակնիշ']), data: brandOptions(), multiselect: 3 },
      ...(brands.length
        ? [{ name: 'cc_mid', title: say(['Model', 'Модель', 'Մոդել']), data: { list: modelsOf(brands) } }]
        : []),
      ...(brands.length && models.length
        ? [{ name: 'cc_gid', title: say(['Generation', 'Поколение', 'Սերունդ']), data: { list: models.map(ofModel) } }]
        : []),
    ],
  };
}

/**
 * Key 0 holds the regions, and each region's id holds its cities, an empty list if it has none.
 * Either kind of id can be sent as "n", since filterAds compares it with both an ad's city and
 * that city's region.
 */
function places({ say }: Call): LocationList {
  const pairs = (rows: typeof regions) => rows.map(({ id, title }): [string, number] => [say(title), id]);
  return { 0: pairs(regions), ...Object.fromEntries(regions.map(({ id, cities = [] }) => [id, pairs(cities)])) };
}

/** The sections that only ads of this kind have. */
function ownSections(call: Call, { id, subTypes }: Category): FilterForm {
  const { say } = call;
  const { options, range, rangeList, list, radio } = rowsIn(call);
  // Shared by cars and by the last return, which serves categories without a branch of their own.
  const condition = list('condition', ['Condition', 'Состояние', 'Վիճակ'], conditions);

  // The first branch that fits returns, so a category with its own branch never reaches the
  // general condition row at the end.
  if (id === 12) {
    return {
      brand: brandRows(call),
      carreg: list('carreg', ['Registration', 'Учёт', 'Հաշվառում'], registrations),
      condition,
      attr: [
        {
          sectionTitle: say(['Car', 'Автомобиль', 'Ավտոմեքենա']),
          data: [
            rangeList('year', ['Year', 'Год', 'Տարեթիվ'], years),
            range('mileage', ['Mileage, km', 'Пробег, км', 'Վազք, կմ']),
            list('fuel', ['Fuel', 'Топливо', 'Վառելիք'], fuels, { multi_select: 2 }),
          ],
        },
        {
          sectionTitle: say(['Look', 'Внешний вид', 'Արտաքին տեսք']),
          data: [
            list('body', ['Body', 'Кузов', 'Թափք'], bodies),
            list('color', ['Colour', 'Цвет', 'Գույն'], colours, { multi_select: colours.length }),
          ],
        },
      ],
    };
  }
  if (homes.includes(id)) {
    // An array keeps this choice first. In an object, keys such as 1 to 6 would be listed before
    // any words. The row is therefore built with no labels and its data replaced.
    const all = { key: say(['Any number', 'Любое число', 'Ցանկացած թիվ']), value: 0 };
    return {
      sq_price: range('sqprice', ['Price per m²', 'Цена за м²', 'Գինը մեկ մ²-ի համար']),
      attr: [
        {
          ...list('rooms', ['Rooms', 'Комнаты', 'Սենյակներ'], [], { multi_select: 6 }),
          data: [all, ...[1, 2, 3, 4, 5, 6].map((rooms) => ({ key: rooms, value: rooms }))],
        },
        range('area', ['Area, m²', 'Площадь, м²', 'Մակերես, մ²']),
        ...(id === 22 ? [] : [range('floor', ['Floor', 'Этаж', 'Հարկ'])]),
      ],
    };
  }
  if (jobs.includes(id)) {
    return {
      attr: [
        radio('schedule', ['Schedule', 'График', 'Գրաֆիկ'], options(schedules)),
        range('experience', ['Experience, years', 'Опыт, лет', 'Փորձ, տարի']),
      ],
    };
  }
  // Kinds carry ids of their own, so they can't go through options, which would number them by
  // position. Only the last section differs: 131 asks which car the part fits, 132 asks for a tire
  // size.
  if (id === 131 || id === 132) {
    const kinds = Object.fromEntries((subTypes ?? []).map((kind) => [say(kind.title), kind.id]));
    return {
      subtype: { ...list('sid', ['Kind', 'Вид', 'Տեսակ'], []), data: kinds },
      ...(id === 131 ? { compat: compatRows(call) } : { attr: [list('size', ['Size', 'Размер', 'Չափ'], tireSizes)] }),
    };
  }
  // Having sub-types is what makes a category ask for condition; without them it adds nothing to
  // the shared form.
  return subTypes ? { condition } : {};
}

/** The filters that fit a category. */
export function filterForm(call: Call, category?: Category): FilterForm {
  const { say } = call;
  const { range, radio, checkbox } = rowsIn(call);
  const isJob = !!category && jobs.includes(category.id);
  // The numbers are those sortAds expects. It has no entry for 3 and so falls back to newest
  // first, which is also the default below. Year and mileage are offered only for category 12,
  // whose form has those rows.
  const orders: [Texts, number][] = [
    [['Newest', 'Сначала новые', 'Նորերը սկզբում'], 3],
    [['Cheapest', 'Сначала дешёвые', 'Էժանները սկզբում'], 1],
    [['Most expensive', 'Сначала дорогие', 'Թանկերը սկզբում'], 2],
    ...(category?.id === 12
      ? ([
          [['Year of make', 'По году выпуска', 'Ըստ տարեթվի'], 4],
          [['Lowest mileage', 'С малым пробегом', 'Փոքր վազքով'], 5],
        ] satisfies [Texts, number][])
      : []),
  ];
  const sellers = {
    [say(['Private', 'Частные лица', 'Անհատներ'])]: 1,
    [say(['Business', 'Компании', 'Ընկերություններ'])]: 2,
  };

  // The category's sections are spread last, so one with the same key as a shared section would
  // replace it. With no category, nothing is added.
  return {
    category: { title: say(['Category', 'Категория', 'Բաժին']) },
    location: { name: 'n', title: say(['Location', 'Местоположение', 'Վայր']), data: places(call) },
    show_only: [
      checkbox('verified', ['From verified users', 'От проверенных пользователей', 'Հաստատված օգտատերերից']),
      ...(isJob ? [] : [checkbox('photo', ['With photos', 'С фото', 'Լուսանկարներով'])]),
      radio('seller', ['Seller', 'Продавец', 'Վաճառող'], sellers),
    ],
    sort_by: [
      radio(
        'srt',
        ['Sort by', 'Сортировка', 'Դասավորել'],
        Object.fromEntries(orders.map(([label, value]) => [say(label), value])),
        { default: 3 },
      ),
    ],
    price: range('price', isJob ? ['Salary', 'Зарплата', 'Աշխատավարձ'] : ['Price', 'Цена', 'Գին']),
    currency: { name: 'crc', data: currencyOptions },
    ...(category && ownSections(call, category)),
  };
}

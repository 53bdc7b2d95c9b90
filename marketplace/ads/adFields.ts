import { readAmount } from '../../src/common/readAmount';
import { carBrands, findModel, motorcycleBrands } from '../catalogue/brands';
import { type Category, categoryById, conditions, homes, schedules } from '../catalogue/categories';
import { cities, regions } from '../catalogue/places';
import { type Call, colon, eachLanguage, type Texts } from '../common/call';
import type { AdValues, ValueText } from '../common/state';
import { now, yearOf } from '../common/time';

export type Option = { id: number; title: Texts | string };
/** A field of an ad, such as its rooms. Forms, the ad's page, cards and filters are built from these. */
export type AdField = {
  /** The id of the attribute in the form. */
  id: number;
  name: string;
  type: string;
  label: Texts;
  options?: readonly Option[];
  /** Additional properties of its row in the form. */
  row?: (call: Call) => object;
  /** Formats the amount, for example by adding the unit. */
  write?: (amount: string, values: AdValues) => ValueText;
  /** The text on the ad's page, if it isn't just the chosen option or the amount; undefined shows nothing. */
  valueText?: (values: AdValues) => ValueText | undefined;
  /** Instead of `valueText`, for several choices: one text for each. */
  valueTexts?: (values: AdValues) => ValueText[];
  /** The text on cards, where the field's name is missing: "3 rooms". Without this, cards leave the field out. */
  brief?: (text: ValueText) => ValueText;
  /** The numbers that a search is compared with, by the name of the filter. */
  filters?: Record<string, (values: AdValues) => number[]>;
};

const numbered = (titles: readonly (Texts | string)[]): Option[] => titles.map((title, i) => ({ id: i + 1, title }));

const textOf = (values: AdValues, name: string) => String(values[name] ?? '');
export const listOf = (values: AdValues, name: string) => [values[`${name}[]`] ?? []].flat();

/** The amount or option id sent for a field, as a list; empty if there is none. */
const numberIn = (name: string) => (values: AdValues) => [readAmount(values[name]) ?? []].flat();

const plain = (text: ValueText) => text;

/** An amount with its unit, in all languages: "59,000 km". */
const withUnit = (amount: string, unit: Texts) => eachLanguage((say) => `${amount}\u00a0${say(unit)}`);

export const colours: Option[] = numbered([
  ['White', 'Белый', 'Սպիտակ'],
  ['Black', 'Чёрный', 'Սև'],
  ['Grey', 'Серый', 'Մոխրագույն'],
  ['Blue', 'Синий', 'Կապույտ'],
  ['Red', 'Красный', 'Կարմիր'],
]);
export const swatches: Record<string, string> = {
  1: '#FFFFFF',
  2: '#17181C',
  3: '#8A8D96',
  4: '#2457C5',
  5: '#C72C2C',
};

const yearsUntil = (newest: number): Option[] =>
  Array.from({ length: newest - 1986 }, (_, i) => ({ id: newest - i, title: String(newest - i) }));
/** For generated cars. The range is fixed, so that these cars stay the same in later years. */
export const madeUpYears = yearsUntil(2026);
export const engineSizes = numbered(['1.4', '1.6', '2.0', '2.5', '3.0'].map((size) => withUnit(size, ['L', 'л', 'լ'])));
export const transmissions = numbered([
  ['Automatic', 'Автомат', 'Ավտոմատ'],
  ['Manual', 'Механика', 'Մեխանիկական'],
]);
export const fuels: Option[] = [
  { id: 1, title: ['Petrol', 'Бензин', 'Բենզին'] },
  { id: 2, title: ['Diesel', 'Дизель', 'Դիզել'] },
  { id: 4, title: ['Hybrid', 'Гибрид', 'Հիբրիդ'] },
  { id: 3, title: ['Electric', 'Электро', 'Էլեկտրական'] },
];
export const bodies = numbered([
  ['Sedan', 'Седан', 'Սեդան'],
  ['Hatchback', 'Хэтчбек', 'Հետչբեք'],
  ['SUV', 'Внедорожник', 'Ամենագնաց'],
  ['Estate', 'Универсал', 'Ունիվերսալ'],
  ['Coupe', 'Купе', 'Կուպե'],
]);
const drives = numbered([
  ['Front-wheel', 'Передний', 'Առջևի'],
  ['Rear-wheel', 'Задний', 'Հետևի'],
  ['All-wheel', 'Полный', 'Լիաքարշակ'],
]);
const units = numbered([
  ['km', 'км', 'կմ'],
  ['miles', 'миль', 'մղոն'],
]);
const KM_IN_MILE = 1.609;

const REGISTERED_ABROAD = '2';
const NOT_REGISTERED = '3';
const registrations = numbered([
  ['Registered in Armenia', 'С армянским учётом', 'Հաշվառված է Հայաստանում'],
  ['Registered abroad', 'С иностранным учётом', 'Հաշվառված է արտերկրում'],
  ['Not registered yet', 'Ещё не на учёте', 'Դեռ հաշվառված չէ'],
]);
const countries = numbered([
  ['Georgia', 'Грузия', 'Վրաստան'],
  ['Germany', 'Германия', 'Գերմանիա'],
]);
const onItsWay: Texts = ['On its way to Armenia', 'В пути в Армению', 'Ճանապարհին է դեպի Հայաստան'];

export const rooms = numbered(['1', '2', '3', '4', '5', '6+']);
export const amenities: Option[] = [
  { id: 9, title: ['Balcony', 'Балкон', 'Պատշգամբ'] },
  { id: 10, title: ['Parking', 'Парковка', 'Կայանատեղի'] },
  { id: 11, title: ['Natural gas', 'Газ', 'Բնական գազ'] },
];
/** Larger rims have wider and flatter tires. */
export const tireSizes = numbered(
  [13, 14, 15, 16, 17, 18].flatMap((rim, i) =>
    [155, 165, 175, 185, 195, 205].map((width) => `${width + i * 10}/${70 - i * 5} R${rim}`),
  ),
);
const deliveries = numbered([
  ['I deliver', 'Доставлю', 'Կառաքեմ'],
  ['Pick up only', 'Только самовывоз', 'Միայն տեղում'],
]);

export const findOption = (options: readonly Option[] = [], id: unknown) =>
  options.find((option) => String(option.id) === String(id));

const titlesOf = (options: readonly Option[], ids: (string | number)[]): ValueText[] =>
  options.filter(({ id }) => ids.map(Number).includes(id)).map(({ title }) => title);

/** Options as a record by their labels, in the call's language. */
export const optionsIn = ({ say }: Pick<Call, 'say'>, options: readonly Option[]) =>
  Object.fromEntries(options.map(({ id, title }) => [say(title), id]));

/** A chosen option with its additional value: "I deliver: Gyumri". */
const withMore = (chosen: Option | undefined, more: ValueText | undefined): ValueText | undefined =>
  chosen && (more ? eachLanguage((say) => [chosen.title, colon, more].map(say).join('')) : chosen.title);

/** Whether a car is still on its way to Armenia, and so in no city yet. */
export const isOnItsWay = (values: AdValues) =>
  textOf(values, 'car_reg_type') === NOT_REGISTERED && textOf(values, 'car_reg_transit') === '1';

function describeRegistration(values: AdValues) {
  const chosen = findOption(registrations, values.car_reg_type);
  if (isOnItsWay(values)) return onItsWay;
  const isAbroad = values.car_reg_type === REGISTERED_ABROAD;
  return withMore(chosen, isAbroad ? findOption(countries, values.country_of_registration)?.title : undefined);
}

/** The ids of the cars that a part fits: of the brands (0), models (1) or generations (2). */
const compatCodes = (position: number) => (values: AdValues) =>
  textOf(values, 'car_compat')
    .split(',')
    .flatMap((car) => Number(car.split(':')[position]) || []);

const brandOptions = (brands: { id: number; title: string }[]): Option[] =>
  brands.map(({ id, title }) => ({ id, title }));

const make = (brands: { id: number; title: string }[]): AdField => ({
  id: 11,
  name: 'make',
  type: 'dropdown',
  label: ['Make', 'Марка', 'Մակնիշ'],
  options: brandOptions(brands),
  filters: { bid: numberIn('make') },
});
export const model: AdField = {
  id: 12,
  name: 'model',
  type: 'dropdown',
  label: ['Model', 'Модель', 'Մոդել'],
  row: () => ({ chain: ['model', 'bodies'] }),
  valueText: ({ model: id }) => findModel(Number(id))?.title,
  filters: { mid: numberIn('model') },
};

export const condition: AdField = {
  id: 30,
  name: 'condition',
  type: 'dropdown',
  label: ['Condition', 'Состояние', 'Վիճակ'],
  options: conditions,
  brief: plain,
  filters: { sid: numberIn('condition') },
};

export const year: AdField = {
  id: 13,
  name: 'year',
  type: 'dropdown',
  label: ['Year', 'Год', 'Տարեթիվ'],
  /** Up to the current year in Armenia. */
  get options() {
    return yearsUntil(yearOf(now()));
  },
  brief: plain,
  filters: { year: numberIn('year') },
};
export const colour: AdField = {
  id: 151,
  name: 'colour',
  type: 'dropdown',
  label: ['Colour', 'Цвет', 'Գույն'],
  options: colours,
  row: () => ({ icons: swatches }),
  filters: { color: numberIn('colour') },
};
export const registration: AdField = {
  id: 152,
  name: 'car_reg_type',
  type: 'carreg',
  label: ['Registration', 'Учёт', 'Հաշվառում'],
  options: registrations,
  row: (call) => ({
    formElements: {
      country_of_registration: { title: call.say(['Country', 'Страна', 'Երկիր']), data: optionsIn(call, countries) },
      car_reg_transit: { title: call.say(onItsWay) },
    },
  }),
  valueText: describeRegistration,
  filters: { carreg: numberIn('car_reg_type') },
};

const carFields: AdField[] = [
  {
    id: 10,
    name: 'vin',
    type: 'text',
    label: ['VIN', 'VIN-код', 'VIN կոդ'],
    row: () => ({ maxlength: 17, uppercase: true }),
    // Not on the ad's page; only for the moderators.
    valueText: () => undefined,
  },
  make(carBrands),
  model,
  year,
  {
    id: 15,
    name: 'mileage',
    type: 'number',
    label: ['Mileage', 'Пробег', 'Վազք'],
    row: () => ({ maxlength: 7 }),
    write: (amount, { _mileage_unit: unit }) => withUnit(amount, (findOption(units, unit) ?? units[0]).title as Texts),
    brief: plain,
    filters: {
      mileage: (values) =>
        numberIn('mileage')(values).map((way) => Math.round(values._mileage_unit === '2' ? way * KM_IN_MILE : way)),
    },
  },
  {
    id: 150,
    name: '_mileage_unit',
    type: 'dropdown',
    label: ['Unit', 'Единица', 'Միավոր'],
    options: units,
    row: () => ({ value: 1 }),
    valueText: () => undefined,
  },
  {
    id: 16,
    name: 'body_type',
    type: 'dropdown',
    label: ['Body type', 'Кузов', 'Թափքի տեսակ'],
    options: bodies,
    filters: { body: numberIn('body_type') },
  },
  {
    id: 17,
    name: 'engine_type',
    type: 'dropdown',
    label: ['Engine', 'Двигатель', 'Շարժիչ'],
    options: fuels,
    row: () => ({ chain: ['engine', 'sizes'] }),
    filters: { fuel: numberIn('engine_type') },
  },
  {
    id: 18,
    name: 'engine_size',
    type: 'dropdown',
    label: ['Engine size', 'Объём двигателя', 'Շարժիչի ծավալ'],
    options: engineSizes,
  },
  {
    id: 14,
    name: 'transmission',
    type: 'dropdown',
    label: ['Transmission', 'Коробка передач', 'Փոխանցումատուփ'],
    options: transmissions,
  },
  { id: 19, name: 'drive_type', type: 'dropdown', label: ['Drive', 'Привод', 'Քարշակ'], options: drives },
  colour,
  registration,
];

export const roomsField: AdField = {
  id: 20,
  name: 'rooms',
  type: 'dropdown',
  label: ['Rooms', 'Комнаты', 'Սենյակներ'],
  options: rooms,
  brief: (text) => [
    text === '1' ? '1 room' : `${text as string} rooms`,
    `${text as string} комн.`,
    `${text as string} սենյականոց`,
  ],
  filters: { rooms: numberIn('rooms') },
};
export const area: AdField = {
  id: 21,
  name: 'area',
  type: 'number',
  label: ['Area, m²', 'Площадь, м²', 'Մակերես, մ²'],
  row: () => ({ maxlength: 8 }),
  brief: (text) => withUnit(text as string, ['m²', 'м²', 'մ²']),
  filters: { area: numberIn('area') },
};
export const floor: AdField = {
  id: 22,
  name: 'floor',
  type: 'number',
  label: ['Floor', 'Этаж', 'Հարկ'],
  row: () => ({ maxlength: 2 }),
  filters: { floor: numberIn('floor') },
};

const homeFields: AdField[] = [
  {
    id: 23,
    name: 'amenities',
    type: 'multicheck',
    label: ['Amenities', 'Удобства', 'Հարմարություններ'],
    options: amenities,
    row: () => ({ multivalue: 1 }),
    valueTexts: (values) => titlesOf(amenities, listOf(values, 'amenities')),
  },
  {
    id: 24,
    name: 'cadastral',
    type: 'cadastral',
    label: ['Cadastral number', 'Кадастровый номер', 'Կադաստրային համար'],
    valueText: () => undefined,
  },
  {
    id: 25,
    name: 'ownership',
    type: 'document',
    label: ['Proof of ownership', 'Право собственности', 'Սեփականության վկայական'],
    row: ({ say }) => ({
      infotext1: say(['Only our moderators see it.', 'Видят только модераторы.', 'Տեսնում են միայն մոդերատորները։']),
    }),
    valueText: () => undefined,
  },
];

const thingFields: AdField[] = [
  {
    id: 31,
    name: 'delivery',
    type: 'radiogroup',
    label: ['Delivery', 'Доставка', 'Առաքում'],
    options: deliveries,
    row: ({ say }) => ({
      info: [say(['Say where to', 'Укажите, куда', 'Նշեք՝ ուր'])],
      inputElements: [{ name: 'delivery_places', label: say(['Places', 'Места', 'Վայրեր']) }],
    }),
    valueText: (values) =>
      withMore(
        findOption(deliveries, values.delivery),
        values.delivery === '1' ? textOf(values, 'delivery_places').trim() : undefined,
      ),
  },
  {
    id: 34,
    name: 'exchange',
    type: 'checkbox',
    label: ['Open to exchange', 'Возможен обмен', 'Հնարավոր է փոխանակում'],
    valueText: ({ exchange }) => (exchange === '1' ? ['Yes', 'Да', 'Այո'] : undefined),
  },
];

const partNumber: AdField = {
  id: 32,
  name: 'part_number',
  type: 'autopartnum',
  label: ['Part number', 'Номер детали', 'Դետալի համար'],
  row: ({ say }) => ({
    multivalue: 1,
    maxlength: 30,
    hideNumberLabel: say(['Hide the number', 'Скрыть номер', 'Թաքցնել համարը']),
  }),
  valueText(values) {
    const [number, isHidden] = listOf(values, 'part_number');
    return isHidden === '1' ? undefined : number?.trim();
  },
};

export const tireSize: AdField = {
  id: 35,
  name: 'tire_size',
  type: 'dropdown',
  label: ['Size', 'Размер', 'Չափ'],
  options: tireSizes,
  brief: plain,
  filters: { size: numberIn('tire_size') },
};

/** Shown on the ad's page in a table of its own. */
export const compatibleCars: AdField = {
  id: 33,
  name: 'car_compat',
  type: 'carpartscompat',
  label: ['Cars', 'Машины', 'Մեքենաներ'],
  row: () => ({ maxItems: 3 }),
  valueText: () => undefined,
  filters: { cc_bid: compatCodes(0), cc_mid: compatCodes(1), cc_gid: compatCodes(2) },
};

export const schedule: AdField = {
  id: 40,
  name: 'schedule',
  type: 'dropdown',
  label: ['Schedule', 'График', 'Գրաֆիկ'],
  options: schedules,
  brief: plain,
  filters: { schedule: numberIn('schedule') },
};
export const experience: AdField = {
  id: 41,
  name: 'experience',
  type: 'number',
  label: ['Experience, years', 'Опыт, лет', 'Փորձ, տարի'],
  row: () => ({ maxlength: 4 }),
  filters: { experience: numberIn('experience') },
};
const jobFields = [schedule, experience];

/** Regions under "0", cities under their region, each with its point on the map. */
export const placesIn = ({ say }: Pick<Call, 'say'>) => {
  const entry = ({ title, id, latitude, longitude }: (typeof regions)[number]) => [
    say(title),
    id,
    [latitude, longitude],
  ];
  return {
    0: regions.map(entry),
    ...Object.fromEntries(regions.map(({ id, cities: own = [] }) => [id, own.map(entry)])),
  };
};

/** The ids of the chosen places. The app sends each place as "name,id,point". */
export const serviceAreaIds = (values: AdValues) =>
  listOf(values, 'service_area').map((place) => Number(place.split(',')[1] ?? place));

const serviceArea: AdField = {
  id: 4,
  name: 'service_area',
  type: 'dropdown',
  label: ['Service area', 'Район работы', 'Սպասարկման տարածք'],
  row: (call) => ({ data: placesIn(call), multivalue: 1 }),
  valueTexts: (values) => titlesOf([...regions, ...cities], serviceAreaIds(values)),
};

/** The id of "For rent" among the `kinds` of land. */
const FOR_RENT = '3';

/** Ids of `priceFrequency`. */
const MONTHLY = '1';
export const DAILY = '2';

const priceFrequency: AdField = {
  id: 52,
  name: 'price_frequency',
  type: 'dropdown',
  label: ['Paid', 'Оплата', 'Վճարում'],
  options: numbered([
    ['monthly', 'ежемесячно', 'ամսական'],
    ['daily', 'посуточно', 'օրական'],
  ]),
  row: () => ({ value: 1 }),
  valueText: ({ type = FOR_RENT, price_frequency: id }) =>
    type === FOR_RENT ? findOption(priceFrequency.options, id)?.title : undefined,
};

/** The type of ad, such as "For sale". Some categories ask for it before the form, others in it. */
export function offerOf({ adTypes, kinds }: Category): AdField | undefined {
  const options = adTypes ?? kinds;
  return (
    options && {
      id: 5,
      name: 'ad_type',
      type: 'dropdown',
      label: ['Kind of ad', 'Вид объявления', 'Գործարքի տեսակ'],
      options,
      valueText: (values) => findOption(options, values[adTypes ? 'ad_type' : 'type'])?.title,
    }
  );
}

/** Whether the `subTypes` of a category are conditions, such as "New". */
export const isConditioned = ({ subTypes = [] }: Category) => subTypes.some(({ id }) => findOption(conditions, id));

export const kindOf = ({ subTypes = [] }: Category): AdField => ({
  id: 6,
  name: 'ad_sub_type',
  type: 'dropdown',
  label: ['Kind', 'Вид', 'Տեսակ'],
  options: subTypes,
  brief: plain,
  filters: { sid: numberIn('ad_sub_type') },
});

export const flats = [211, 212];
const things = [131, 132, 31, 32, 41, 42, 50];
export const cars = [12, 14];
export const jobs = [61, 62];

/** The details that the form of a category asks for, in its order. */
export function detailsOf(category: Category): AdField[] {
  const { id } = category;
  if (cars.includes(id)) return [...carFields, condition];
  if (id === 15) return [make(motorcycleBrands), model];
  if (homes.includes(id)) return [roomsField, area, ...(flats.includes(id) ? [floor] : []), ...homeFields];
  if (jobs.includes(id)) return jobFields;
  if (!things.includes(id)) return [];
  return [condition, ...(id === 132 ? [tireSize] : []), ...thingFields, ...(id === 131 ? [partNumber] : [])];
}

/** The price fields for the chosen type of ad; before one is chosen, those of all types. */
export const priceFieldsOf = ({ id }: Category, { type = FOR_RENT }: AdValues = {}) =>
  id === 212 || (id === 24 && type === FOR_RENT) ? [priceFrequency] : [];

/** The id of the period that a rent is paid for; undefined for ads that aren't about a rent. */
export function rentPeriodOf(values: AdValues) {
  const category = categoryById.get(Number(values.category_id));
  return category && priceFieldsOf(category, values).length ? (values.price_frequency ?? MONTHLY) : undefined;
}

export const placeFieldsOf = ({ id }: Category) => (id === 70 ? [serviceArea] : []);

/** All fields that the ads of a category can have. */
export const fieldsOf = (category: Category): AdField[] => [
  ...[offerOf(category) ?? []].flat(),
  ...(category.subTypes && !isConditioned(category) ? [kindOf(category)] : []),
  ...detailsOf(category),
  ...placeFieldsOf(category),
  ...priceFieldsOf(category),
  ...(category.id === 131 ? [compatibleCars] : []),
];

import { same, type Texts } from '../call';
import { type Random, seeded } from '../random';
import type { Price } from '../priceHistory';
import type { SentForm } from '../state';
import { DAY, now } from '../time';
import { type Category, categories, withChildren } from './categories';
import { people } from './people';
import { cities } from './places';
import { paidFor, type Promotion, type PromotionName, urgentId } from './promotion';
import { traitsOf } from './traits';

export type Ad = {
  id: number;
  categoryId: number;
  sellerId: number;
  cityId: number;
  title: Texts;
  body: Texts;
  /** In dram. */
  price: number;
  /** What the seller named the price in, if not in dram. */
  currency?: number;
  /** All that it has cost, the oldest first. */
  prices: Price[];
  /** When it was posted, and when it was last published anew; Unix seconds. */
  created: number;
  movedUp?: number;
  latitude: number;
  longitude: number;
  /** Drawings by kind and seed, without an address. */
  photos: string[];
  /** Names and values as the ad's page lists them; `filters` holds the same as codes. */
  attributes: { name: Texts; value: Texts | string }[];
  filters: Record<string, number>;
  /** What was paid for to make it more seen. */
  promotions?: Partial<Record<PromotionName, Promotion>>;
  /** 1 premium, 2 bonus. */
  highlight?: 1 | 2;
  /** 9 deleted, 10 deactivated. */
  status?: 9 | 10;
  /** How the check of an edited version ended, or when it will. */
  edit?: { result: 'reject' | 'alert' | 'success' } | { checkedBy: number };
  /** When its term ends, and when it was or will be moved up again; Unix seconds. */
  ends?: number;
  renewals?: number[];
  /** What a person posted it with; about all others the marketplace makes things up. */
  form?: SentForm;
};

/** Makers are made up, models too. */
export const carBrands = [
  { id: 1, title: 'Tavra', models: ['City', 'Terra', 'Vento'] },
  { id: 2, title: 'Norde', models: ['N3', 'N5', 'N7 Cross'] },
  { id: 3, title: 'Kairo', models: ['Swift 2', 'Prime', 'Haul'] },
  { id: 4, title: 'Belmar', models: ['Luna', 'Sol', 'Mare'] },
  { id: 5, title: 'Ostra', models: ['One', 'Duo', 'Trek'] },
].map((brand) => ({ ...brand, models: brand.models.map((title, i) => ({ id: brand.id * 10 + i + 1, title })) }));
const phoneMakers = ['Lumo X2', 'Lumo X3 Pro', 'Pixa 8', 'Pixa 9 Max', 'Orin Note 5', 'Orin Lite'];
const laptopMakers = ['Pixa Book 14', 'Orin Pro 16', 'Lumo Air 13', 'Vexa Studio 15'];

export const colours: Texts[] = [
  ['White', 'Белый', 'Սպիտակ'],
  ['Black', 'Чёрный', 'Սև'],
  ['Grey', 'Серый', 'Մոխրագույն'],
  ['Blue', 'Синий', 'Կապույտ'],
  ['Red', 'Красный', 'Կարմիր'],
];
export const swatches = { 1: '#FFFFFF', 2: '#17181C', 3: '#8A8D96', 4: '#2457C5', 5: '#C72C2C' };
export const conditions: Texts[] = [
  ['New', 'Новое', 'Նոր'],
  ['Like new', 'Как новое', 'Նորի պես'],
  ['Used', 'Б/у', 'Օգտագործված'],
];
const things: Record<number, Texts[]> = {
  131: [
    ['Brake discs', 'Тормозные диски', 'Արգելակային սկավառակներ'],
    ['Front bumper', 'Передний бампер', 'Առջևի բամպեր'],
    ['Gearbox', 'Коробка передач', 'Փոխանցումատուփ'],
    ['Headlight', 'Фара', 'Լուսարձակ'],
  ],
  132: [
    ['Winter tires', 'Зимние шины', 'Ձմեռային անվադողեր'],
    ['Alloy wheels', 'Литые диски', 'Ձուլածո անվահեծեր'],
  ],
  41: [
    ['Oak armchair', 'Кресло из дуба', 'Կաղնե բազկաթոռ'],
    ['Corner sofa', 'Угловой диван', 'Անկյունային բազմոց'],
    ['Dining chairs', 'Обеденные стулья', 'Ճաշասենյակի աթոռներ'],
  ],
  42: [
    ['Cordless drill', 'Аккумуляторная дрель', 'Մարտկոցային գայլիկոնիչ'],
    ['Angle grinder', 'Болгарка', 'Անկյունային հղկիչ'],
  ],
  50: [
    ['Linen shirt', 'Льняная рубашка', 'Վուշե վերնաշապիկ'],
    ['Wool sweater', 'Шерстяной свитер', 'Բրդյա սվիտեր'],
    ['Summer T-shirt', 'Летняя футболка', 'Ամառային շապիկ'],
  ],
  61: [
    ['Accountant', 'Бухгалтер', 'Հաշվապահ'],
    ['Barista', 'Бариста', 'Բարիստա'],
    ['Mobile developer', 'Мобильный разработчик', 'Մոբայլ ծրագրավորող'],
    ['Driver', 'Водитель', 'Վարորդ'],
  ],
  62: [
    ['Designer looking for work', 'Дизайнер ищет работу', 'Դիզայները փնտրում է աշխատանք'],
    ['Teacher of English', 'Учитель английского', 'Անգլերենի ուսուցիչ'],
  ],
  70: [
    ['Apartment renovation', 'Ремонт квартир', 'Բնակարանների վերանորոգում'],
    ['Moving and delivery', 'Переезды и доставка', 'Տեղափոխում և առաքում'],
    ['Computer repair', 'Ремонт компьютеров', 'Համակարգիչների վերանորոգում'],
  ],
  80: [
    ['Friendly puppy', 'Ласковый щенок', 'Սիրասուն լակոտ'],
    ['Young cat', 'Молодая кошка', 'Երիտասարդ կատու'],
  ],
};

const story: Texts = [
  'In good condition and used with care. You can come and see it on any day after six. The price is slightly negotiable for a quick deal. Please call or write here, I answer the same day.',
  'В хорошем состоянии, использовали бережно. Посмотреть можно в любой день после шести. При быстрой сделке возможен небольшой торг. Звоните или пишите сюда, отвечаю в тот же день.',
  'Լավ վիճակում է, օգտագործվել է խնամքով։ Կարող եք գալ և տեսնել ցանկացած օր՝ ժամը վեցից հետո։ Արագ գործարքի դեպքում գինը մի փոքր սակարկելի է։ Զանգահարեք կամ գրեք այստեղ, պատասխանում եմ նույն օրը։',
];

/** Of the categories without things. */
const otherStories: Partial<Record<number, Texts>> = {
  61: [
    'We are a friendly team and are looking for a colleague for the long run. You get a contract, paid leave and your salary on time, and we teach you what you don’t know yet. Please call or write here, and we will invite you for a talk.',
    'Мы дружная команда и ищем коллегу надолго. Предлагаем договор, оплачиваемый отпуск и зарплату вовремя, а чего вы ещё не умеете, научим. Звоните или пишите сюда, и мы пригласим вас на беседу.',
    'Մենք համերաշխ թիմ ենք և փնտրում ենք գործընկեր երկար ժամանակով։ Առաջարկում ենք պայմանագիր, վճարովի արձակուրդ և ժամանակին վճարվող աշխատավարձ, իսկ ինչ դեռ չգիտեք, կսովորեցնենք։ Զանգահարեք կամ գրեք այստեղ, և կհրավիրենք Ձեզ հարցազրույցի։',
  ],
  62: [
    'I have several years of experience and good references, learn quickly and work with care. I can start within two weeks, full time or part time. Please call or write here, I answer the same day.',
    'Несколько лет опыта и хорошие рекомендации, быстро учусь и работаю аккуратно. Могу начать в течение двух недель, на полный или неполный день. Звоните или пишите сюда, отвечаю в тот же день.',
    'Ունեմ մի քանի տարվա փորձ և լավ երաշխավորագրեր, արագ եմ սովորում և աշխատում եմ ուշադիր։ Կարող եմ սկսել երկու շաբաթվա ընթացքում՝ լրիվ կամ կես դրույքով։ Զանգահարեք կամ գրեք այստեղ, պատասխանում եմ նույն օրը։',
  ],
  70: [
    'I come to you, on weekends too. We agree on the price before the work begins, and I give a guarantee for all that I do. Please call or write here, I answer the same day.',
    'Приезжаю к вам, в том числе в выходные. О цене договариваемся до начала работы, на всё сделанное даю гарантию. Звоните или пишите сюда, отвечаю в тот же день.',
    'Գալիս եմ Ձեզ մոտ, նաև հանգստյան օրերին։ Գնի շուրջ պայմանավորվում ենք աշխատանքը սկսելուց առաջ, և իմ արածի համար տալիս եմ երաշխիք։ Զանգահարեք կամ գրեք այստեղ, պատասխանում եմ նույն օրը։',
  ],
  80: [
    'Healthy, vaccinated and used to people and children. We are looking for a caring home, and I will tell you all about food and habits. You can come and get acquainted on any day after six. Please call or write here, I answer the same day.',
    'Питомец здоров, привит, привык к людям и детям. Ищем заботливый дом; расскажу, чем кормить и как ухаживать. Познакомиться можно в любой день после шести. Звоните или пишите сюда, отвечаю в тот же день.',
    'Առողջ է, պատվաստված և սովոր է մարդկանց ու երեխաների։ Փնտրում ենք հոգատար տուն. կպատմեմ, թե ինչով կերակրել և ինչպես խնամել։ Կարող եք գալ և ծանոթանալ ցանկացած օր՝ ժամը վեցից հետո։ Զանգահարեք կամ գրեք այստեղ, պատասխանում եմ նույն օրը։',
  ],
};

type Details = Pick<Ad, 'title' | 'attributes' | 'filters'>;

function describe({ id, title }: Category, random: Random): Details {
  const condition = random.between(0, conditions.length - 1);
  const state = { name: ['Condition', 'Состояние', 'Վիճակ'] as Texts, value: conditions[condition] };
  if (id === 12) {
    const brand = random.pick(carBrands);
    const model = random.pick(brand.models);
    const [year, mileage, colour] = [random.between(2004, 2026), random.between(4, 240) * 1000, random.between(0, 4)];
    const way = mileage.toLocaleString('en-US');
    return {
      title: same(`${brand.title} ${model.title}, ${year}`),
      filters: { bid: brand.id, mid: model.id, year, mileage, color: colour + 1, condition: condition + 1 },
      attributes: [
        { name: ['Year', 'Год', 'Տարեթիվ'], value: String(year) },
        { name: ['Mileage', 'Пробег', 'Վազք'], value: [`${way} km`, `${way} км`, `${way} կմ`] },
        { name: ['Colour', 'Цвет', 'Գույն'], value: colours[colour] },
        state,
      ],
    };
  }
  if ([211, 212, 22].includes(id)) {
    const [rooms, area, floor] = [random.between(1, 6), random.between(28, 180), random.between(1, 16)];
    const home: Texts = id === 22 ? ['house', 'дом', 'առանձնատուն'] : ['apartment', 'квартира', 'բնակարան'];
    return {
      title: [
        `${rooms}-room ${home[0]}, ${area}\u00a0m²`,
        `${rooms}-комн. ${home[1]}, ${area}\u00a0м²`,
        `${rooms} սենյականոց ${home[2]}, ${area}\u00a0մ²`,
      ],
      filters: { rooms, area, floor },
      attributes: [
        { name: ['Rooms', 'Комнаты', 'Սենյակներ'], value: String(rooms) },
        { name: ['Area', 'Площадь', 'Մակերես'], value: [`${area} m²`, `${area} м²`, `${area} մ²`] },
        ...(id === 22 ? [] : [{ name: ['Floor', 'Этаж', 'Հարկ'] as Texts, value: String(floor) }]),
      ],
    };
  }
  const made = id === 31 ? phoneMakers : id === 32 ? laptopMakers : undefined;
  return {
    title: made ? same(random.pick(made)) : random.pick(things[id] ?? [title]),
    filters: { condition: condition + 1 },
    attributes: id in otherStories ? [] : [state],
  };
}

/** Since when an ad stands there. Some were dearer at first. */
function datedPrices(id: number, price: number, rounding: number, random: Random): Pick<Ad, 'prices' | 'created'> {
  const wasDearer = random.chance(0.15);
  const created = now() - id * 977 - random.between(0, 5000);
  if (!wasDearer) return { created, prices: [{ price, time: created }] };
  const before = Math.max(price + rounding, Math.round((price * 1.12) / rounding) * rounding);
  return {
    created,
    prices: [
      { price: before, time: created },
      { price, time: created + (1 + (id % 10)) * DAY },
    ],
  };
}

function createAd(category: Category, id: number): Ad {
  const random = seeded(id);
  const city = random.chance(0.6) ? random.pick(cities.slice(0, 7)) : random.pick(cities);
  const [from, to] = category.prices ?? [1000, 100000];
  const rounding = to > 1_000_000 ? 50_000 : to > 100_000 ? 1000 : 100;
  const price = Math.max(rounding, Math.round((from + (to - from) * random.next() ** 2) / rounding) * rounding);
  const kinds = category.photo ?? ['furniture'];
  const shops = people.filter(({ sells }) => sells && withChildren(sells).includes(category.id));
  return {
    id,
    categoryId: category.id,
    sellerId: random.pick(shops.length && random.chance(0.4) ? shops : people.filter(({ sells }) => !sells)).id,
    cityId: city.id,
    ...describe(category, random),
    body: otherStories[category.id] ?? story,
    price,
    ...datedPrices(id, price, rounding, random),
    ends: now() + (1 + (id % 20)) * DAY,
    latitude: city.latitude + (random.next() - 0.5) * 0.03,
    longitude: city.longitude + (random.next() - 0.5) * 0.04,
    photos: Array.from(
      { length: random.chance(0.05) ? 0 : random.between(1, 8) },
      (_, i) => `${kinds[i % kinds.length]}/${id}-${i}`,
    ),
    promotions: {
      ...(random.chance(0.08) && { top: paidFor(7) }),
      ...(random.chance(0.07) && { label: paidFor(14, urgentId) }),
    },
    highlight: random.chance(0.06) ? 1 : random.chance(0.04) ? 2 : undefined,
  };
}

/** Several hundred ads, the same ones at every start, newest first. */
export const createAds = (): Ad[] =>
  categories
    .flatMap((category) => Array.from({ length: category.ads ?? 0 }, () => category))
    // Spreads the categories over the ids, so that the newest ads are of every kind.
    .map((category, i) => ({ category, id: 1000 + ((i * 197) % 1009) }))
    .sort((a, b) => a.id - b.id)
    .map(({ category, id }) => createAd(category, id))
    .map((ad) => ({ ...ad, filters: { ...ad.filters, ...traitsOf(ad) } }));

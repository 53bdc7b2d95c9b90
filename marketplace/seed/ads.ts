/*
 * Generates the made-up ads, each from its category and id. A random generator seeded with the id
 * draws the city, price, seller, form values and photos in turn; `describeAd` makes an ad of the
 * form values, and the fields that a form doesn't give are laid over the result. Because these
 * steps share one generator, adding, removing or moving a draw changes everything drawn after it.
 * Dates are counted back from the present, so they move along with the clock while the rest stays
 * the same.
 */
import { amenities, fuels, jobs, madeUpYears, tireSizes } from '../ads/adFields';
import { describeAd } from '../ads/describeAd';
import { carBrands } from '../catalogue/brands';
import { categories, type Category, conditions, homes, schedules, withChildren } from '../catalogue/categories';
import { cities, type Place } from '../catalogue/places';
import { paidFor, urgentId } from '../catalogue/promotion';
import { streetTitles } from '../catalogue/streets';
import { eachLanguage, same, type Texts } from '../common/call';
import { type Random, seeded } from '../common/random';
import type { Ad, AdValues } from '../common/state';
import { now } from '../common/time';
import { people } from './people';

/** The lowest id of the generated ads. The higher the id, the older the ad, roughly. */
const FIRST_ID = 1000;

/**
 * Phones and laptops are titled with these names, the same in each language.
 */
const phoneModels = ['Lumo X2', 'Lumo X3 Pro', 'Pixa 8', 'Pixa 9 Max', 'Orin Note 5', 'Orin Lite'];
const laptopModels = ['Pixa Book 14', 'Orin Pro 16', 'Lumo Air 13', 'Vexa Studio 15'];

/**
 * Titles by category id. Cars, homes, phones and laptops get theirs in `fillIn`; any other
 * category missing here uses its own title.
 */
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

/**
 * Follows the sentence about the condition, so it has to make sense after either of the two below.
 */
const story: Texts = [
  'You can come and see it on any day after six. The price is slightly negotiable for a quick deal. Please call or write here, I answer the same day.',
  'Посмотреть можно в любой день после шести. При быстрой сделке возможен небольшой торг. Звоните или пишите сюда, отвечаю в тот же день.',
  'Կարող եք գալ և տեսնել ցանկացած օր՝ ժամը վեցից հետո։ Արագ գործարքի դեպքում գինը մի փոքր սակարկելի է։ Զանգահարեք կամ գրեք այստեղ, պատասխանում եմ նույն օրը։',
];

/**
 * Used only for the first of `conditions`. Everything else gets `wellKept`, also homes, whose
 * values have no condition.
 */
const unused: Texts = [
  'New and never used.',
  'Состояние новое, ни разу не использовали.',
  'Նոր է, երբեք չի օգտագործվել։',
];
const wellKept: Texts = [
  'In good condition and used with care.',
  'В хорошем состоянии, использовали бережно.',
  'Լավ վիճակում է, օգտագործվել է խնամքով։',
];

/** The description of an item for sale, by its condition. */
const storyOf = ({ condition }: AdValues) =>
  eachLanguage((say) => [condition === String(conditions[0].id) ? unused : wellKept, story].map(say).join(' '));

/** Descriptions for vacancies, resumes, services and pets. */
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

/** A number from 1 to `count`, always the same for an id. */
const pickFor = (id: number, count: number) => String((Math.floor(id * 2.7) % count) + 1);

/** The form values and the title of a generated ad. */
function fillIn({ id: category, title }: Category, id: number, random: Random): { title: Texts; values: AdValues } {
  // Drawn for every category, though cars work out their own condition and homes have none. Moving
  // it into a branch would change all later draws for those ads.
  const condition = String(random.pick(conditions).id);
  if (category === 12) {
    const brand = random.pick(carBrands);
    const model = random.pick(brand.models);
    const year = random.between(2004, madeUpYears[0].id);
    // Mileage and condition follow from the age. At age 0 a car has 0 km and the first condition,
    // from 1 to 3 the second, and from 4 on the third.
    const age = madeUpYears[0].id - year;
    // From 4,000 to 24,000 km a year: a car of 5 years with a draw of 10 has 50,000 km.
    const mileage = age * random.between(4, 24) * 1000;
    // `createAd` also puts the colour into the names of the photos' drawings, so the pictures
    // depend on it too.
    const colour = random.between(1, 5);
    // The keys are those of the ad form, which differ from the search parameters: `colour` here,
    // `color` in a search.
    return {
      title: same(`${brand.title} ${model.title}, ${year}`),
      values: {
        ad_type: '1',
        make: String(brand.id),
        model: String(model.id),
        year: String(year),
        mileage: String(mileage),
        colour: String(colour),
        car_reg_type: pickFor(id, 3),
        // Old cars have neither a hybrid nor an electric engine.
        engine_type: pickFor(id + 1, age < 10 ? fuels.length : 2),
        body_type: pickFor(id + 2, 5),
        condition: String(conditions[Math.min(Math.ceil(age / 3), 2)].id),
      },
    };
  }
  if (homes.includes(category)) {
    const rooms = random.between(1, 6);
    // The area grows with the rooms: 3 rooms with a draw of 20 make 72 m². The limits are 26 m²
    // for one room and 180 m² for six.
    const area = 12 + rooms * random.between(14, 28);
    // Drawn for houses too, which don't use it, so that the number of draws is the same for all
    // homes.
    const floor = random.between(1, 16);
    const isHouse = category === 22;
    const home: Texts = isHouse ? ['house', 'дом', 'առանձնատուն'] : ['apartment', 'квартира', 'բնակարան'];
    // The searches in the tests rely on this wording, for example on "6-room apartment".
    return {
      title: [
        `${rooms}-room ${home[0]}, ${area}\u00a0m²`,
        `${rooms}-комн. ${home[1]}, ${area}\u00a0м²`,
        `${rooms} սենյականոց ${home[2]}, ${area}\u00a0մ²`,
      ],
      values: {
        rooms: String(rooms),
        area: String(area),
        'amenities[]': amenities.map((amenity) => String(amenity.id)),
        ...(isHouse ? { ad_type: '1' } : { floor: String(floor) }),
        ...(category === 212 && { price_frequency: '1' }),
      },
    };
  }
  const models = category === 31 ? phoneModels : category === 32 ? laptopModels : undefined;
  // `pickFor` depends on the id alone and takes nothing from the generator, so these lines can
  // change without affecting later draws.
  const brand = pickFor(id, carBrands.length);
  // Both are strings, so this joins them: brand "2" and "3" give model "23". With a third digit
  // for the generation, `car_compat` becomes for example "2:23:231". Numbers would be added up
  // instead.
  const model = brand + pickFor(id + 1, 3);
  // Only what suits the category is filled in: jobs have a schedule and 0 to 10 years of
  // experience, and categories with a story of their own have no condition.
  return {
    title: models ? same(random.pick(models)) : random.pick(things[category] ?? [title]),
    values: {
      ...(jobs.includes(category) ? { schedule: pickFor(id, schedules.length), experience: String(id % 11) } : {}),
      ...(category in otherStories ? {} : { condition }),
      ...(category === 131 && { car_compat: `${brand}:${model}:${model}${pickFor(id + 2, 3)}` }),
      ...(category === 132 && { tire_size: pickFor(id, tireSizes.length) }),
    },
  };
}

/** When an ad was posted, from hours to nearly a whole term ago, and its prices: some were higher at first. */
function datedPrices(id: number, price: number, rounding: number, random: Random): Pick<Ad, 'prices' | 'created'> {
  const wasDearer = random.chance(0.15);
  // In seconds: at least an hour, plus 2500 for each id above the first. The random part can
  // exceed the distance of five ids, so neighbours may change places. The highest id, 2008, gives
  // a little over 29 days.
  const age = 3600 + (id - FIRST_ID) * 2500 + random.between(0, 12_800);
  const created = now() - age;
  // With a single price, the history starts and ends at the time of posting.
  if (!wasDearer) return { created, prices: [{ price, time: created }] };
  // About 12% more, but at least one rounding step. A price of 100 with steps of 100 would be
  // rounded back to 100, so 200 is taken, and the earlier price is always the higher one.
  const before = Math.max(price + rounding, Math.round((price * 1.12) / rounding) * rounding);
  // The price fell after one to ten elevenths of the ad's age, so after the posting and before
  // now. For id 1004 it is five elevenths.
  return {
    created,
    prices: [
      { price: before, time: created },
      { price, time: created + Math.round((age * (1 + (id % 10))) / 11) },
    ],
  };
}

/** Only homes have a street and a house number. */
function fillInAddress(category: number, id: number, { latitude, longitude }: Place) {
  // Spreading undefined in `createAd` adds no fields.
  if (!homes.includes(category)) return undefined;
  // A generator of its own, so that drawing an address doesn't shift what `createAd` draws.
  const random = seeded(id + 9);
  const [street] = random.pick(streetTitles);
  // The parts are told apart by position, so the empty one has to stay. The coordinates are those
  // of the ad's shifted place, the same as in the finished ad.
  return { 'address[]': ['0', street, String(random.between(1, 60)), '', `${latitude},${longitude}`] };
}

/**
 * The ids from `createAds` are multiples of 197 modulo the prime 1009, plus 1000, so up to 1009
 * ads have different ones, from 1000 to 2008.
 */
function createAd(category: Category, id: number): Ad {
  const random = seeded(id);
  // Six in ten ads are in the first seven cities. The others are drawn from all cities, including
  // those seven.
  const city = random.chance(0.6) ? random.pick(cities.slice(0, 7)) : random.pick(cities);
  const [from, to] = category.prices ?? [1000, 100000];
  // Steps depend on the upper limit of the category: 50,000 above a million, 1000 above a hundred
  // thousand, otherwise 100.
  const rounding = to > 1_000_000 ? 50_000 : to > 100_000 ? 1000 : 100;
  // Squaring the draw makes low prices more frequent. Between 1000 and 100,000, a draw of 0.5
  // gives 25,750, rounded to 25,800. The price is at least one step, so never 0.
  const price = Math.max(rounding, Math.round((from + (to - from) * random.next() ** 2) / rounding) * rounding);
  const kinds = category.photo ?? ['furniture'];
  // A shop qualifies if it sells the category itself or one above it.
  const shops = people.filter(({ sells }) => sells && withChildren(sells).includes(category.id));
  // Where shops exist, four in ten ads go to one of them; all others go to people who don't have
  // `sells`. Without shops the chance isn't drawn at all.
  const seller = random.pick(shops.length && random.chance(0.4) ? shops : people.filter(({ sells }) => !sells));
  const { title, values } = fillIn(category, id, random);
  const dated = datedPrices(id, price, rounding, random);
  // Moves the ad by up to 0.015 degrees of latitude and 0.02 of longitude from the city's own
  // coordinates.
  const place = {
    ...city,
    latitude: city.latitude + (random.next() - 0.5) * 0.03,
    longitude: city.longitude + (random.next() - 0.5) * 0.04,
  };
  // One ad in twenty has no photos, the others 1 to 8. The kinds repeat in turn: with two kinds,
  // the third photo is of the first kind again.
  const photos = Array.from({ length: random.chance(0.05) ? 0 : random.between(1, 8) }, (_, i) => ({
    id: i + 1,
    drawing: `${kinds[i % kinds.length]}/${id}-${i}${values.colour ? `-${values.colour as string}` : ''}`,
  }));
  // What follows `describeAd` replaces its fields of the same name, so the order matters. Jobs
  // give their amount as `salary_from`, all others as `price`. The promotions are drawn
  // separately, so one ad can have several or none.
  return {
    ...describeAd({
      values: {
        ...values,
        category_id: String(category.id),
        location: String(city.id),
        ...fillInAddress(category.id, id, place),
        [jobs.includes(category.id) ? 'salary_from' : 'price']: String(price),
      },
      photos,
    }),
    // Spread around the city, not all at its centre.
    latitude: place.latitude,
    longitude: place.longitude,
    id,
    sellerId: seller.id,
    title,
    body: otherStories[category.id] ?? storyOf(values),
    ...dated,
    promotions: {
      ...(random.chance(0.08) && {
        top: paidFor(seller.password ? 7 : 30, undefined, Date.now() - (id - FIRST_ID) * 60_000),
      }),
      ...(random.chance(0.07) && { label: paidFor(14, urgentId) }),
      ...(random.chance(0.04) && { highlight: paidFor(14) }),
    },
    isMadeUp: true,
  };
}

/** Several hundred ads, the same at every start; the newest come first. */
export const createAds = (): Ad[] =>
  categories
    .flatMap((category) => Array.from({ length: category.ads ?? 0 }, () => category))
    // Mixes the categories, so that the newest ads are from many of them.
    .map((category, i) => ({ category, id: FIRST_ID + ((i * 197) % 1009) }))
    .sort((a, b) => a.id - b.id)
    .map(({ category, id }) => createAd(category, id));

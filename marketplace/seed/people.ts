/*
 * Defines the fixed cast of the marketplace. Most details are computed from the id with
 * remainders, so they vary between people but are the same on every start. `person` fills in the
 * defaults, and `business` goes through it with its own set of overrides. Changing an id therefore
 * changes the phone number, picture and rating too, and other seed code picks people by id. Having
 * a password is what separates the accounts for signing in from the made-up ones.
 */
import { ContactType } from '../../src/api/endpoints/ContactsData';
import type { Texts } from '../common/call';
import type { Contact, Person } from '../common/state';

/** Everybody but the first person also has Viber. */
function createContacts(id: number): Contact[] {
  // The last six digits in pairs: id 1 gives 107919, so 10, 79 and 19. The first element of the
  // match is the whole text and is skipped.
  const [, ...parts] = String(100000 + id * 7919).match(/(..)(..)(..)$/) ?? [];
  // The prefix runs from 91 to 97.
  const number = { country_code: '+374', contact: `${91 + (id % 7)} ${parts.join('-')}`, isOnAds: true };
  // Ten ids are set aside for each person, so contacts of different people cannot clash: person 2
  // has 20 and 21.
  return [
    { id: id * 10, type: ContactType.PHONE, ...number, isMasked: id % 5 === 0 },
    ...(id > 1 ? [{ id: id * 10 + 1, type: ContactType.VIBER, ...number }] : []),
  ];
}

/**
 * `more` is spread last and wins over any default. The default rating lies between 3 and 4.9: id 5
 * gives 35 % 20 = 15, so 4.5. Ids divisible by 3 have no rating unless `more` brings one, and then
 * no reviews are made for them, even though `reviews` may still hold a count.
 */
const person = (id: number, en: string, ru: string, am: string, more: Partial<Person> = {}): Person => ({
  id,
  name: [en, ru, am],
  accountType: 0,
  picture: id % 4 ? 'person' : undefined,
  since: 2012 + (id % 12),
  rating: id % 3 ? 3 + ((id * 7) % 20) / 10 : undefined,
  reviews: (id * 5) % 40,
  isVerified: id % 3 === 0,
  responseLevel: 1 + (id % 8),
  contacts: createContacts(id),
  ...more,
});

/**
 * The one name serves for all three languages. The rating is between 4 and 4.9, and there is
 * always one, so a business gets reviews: id 13 has 4.3 from 33.
 */
const business = (id: number, cname: string, name: string, sells: number, about: Texts): Person =>
  person(id, name, name, name, {
    accountType: 2,
    picture: 'logo',
    cname,
    sells,
    about,
    rating: 4 + (id % 10) / 10,
    reviews: 20 + id,
    isVerified: id % 4 !== 0,
  });

/** The first four are the accounts for signing in. */
export const people: readonly Person[] = [
  person(1, 'Ani Sargsyan', 'Ани Саргсян', 'Անի Սարգսյան', {
    email: 'ani@kelvo.example',
    password: 'ani-local',
    isVerified: false,
    rating: 4.5,
    reviews: 6,
  }),
  person(2, 'Aram Petrosyan', 'Арам Петросян', 'Արամ Պետրոսյան', {
    email: 'aram@kelvo.example',
    password: 'aram-local',
    accountType: 1,
    isVerified: true,
    rating: 4.8,
    reviews: 31,
  }),
  {
    ...business(3, 'ararat-auto', 'Ararat Auto', 12, [
      'Used cars with a full history',
      'Автомобили с полной историей',
      'Ավտոմեքենաներ՝ ամբողջական պատմությամբ',
    ]),
    email: 'auto@kelvo.example',
    password: 'auto-local',
  },
  person(4, 'Narek Hakobyan', 'Нарек Акопян', 'Նարեկ Հակոբյան', {
    email: 'narek@kelvo.example',
    password: 'narek-local',
    hasSecondFactor: true,
  }),
  person(5, 'Mariam Grigoryan', 'Мариам Григорян', 'Մարիամ Գրիգորյան'),
  person(6, 'Davit Khachatryan', 'Давид Хачатрян', 'Դավիթ Խաչատրյան', { accountType: 1 }),
  person(7, 'Lilit Avetisyan', 'Лилит Аветисян', 'Լիլիթ Ավետիսյան'),
  person(8, 'Tigran Mkrtchyan', 'Тигран Мкртчян', 'Տիգրան Մկրտչյան'),
  person(9, 'Anna Vardanyan', 'Анна Варданян', 'Աննա Վարդանյան', { accountType: 1 }),
  person(10, 'Hayk Simonyan', 'Айк Симонян', 'Հայկ Սիմոնյան'),
  business(11, 'nairi-homes', 'Nairi Homes', 20, [
    'Homes in Yerevan and beyond',
    'Жильё в Ереване и не только',
    'Բնակարաններ Երևանում և մարզերում',
  ]),
  business(12, 'sevan-mobile', 'Sevan Mobile', 31, [
    'Phones and accessories',
    'Телефоны и аксессуары',
    'Հեռախոսներ և աքսեսուարներ',
  ]),
  business(13, 'dilijan-wood', 'Dilijan Wood', 41, [
    'Furniture from local oak',
    'Мебель из местного дуба',
    'Կահույք տեղական կաղնուց',
  ]),
  business(14, 'lori-tools', 'Lori Tools', 42, [
    'Tools for sale and for rent',
    'Инструменты: продажа и прокат',
    'Գործիքների վաճառք և վարձույթ',
  ]),
  business(15, 'garni-parts', 'Garni Parts', 13, [
    'Car parts in stock',
    'Автозапчасти в наличии',
    'Ավտոպահեստամասեր առկա',
  ]),
  business(16, 'hrazdan-tech', 'Hrazdan Tech', 32, [
    'Laptops and repairs',
    'Ноутбуки и ремонт',
    'Նոութբուքեր և վերանորոգում',
  ]),
];

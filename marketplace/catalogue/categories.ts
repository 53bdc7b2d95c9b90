/*
 * Defines the tree of categories and turns it into forms that are easy to search. The nested seeds
 * are written by hand; `flatten` walks through them once, when the module loads, and gives a flat
 * list in which each category knows its parent. `categoryById` and `withChildren` both work on
 * that list, the first to look up one category, the second to collect a whole branch. Options such
 * as `offers` and `conditions` are shared between seeds, so an edit there reaches every category
 * that uses them.
 */
import type { Texts } from '../common/call';

/** A category, with what its ads are generated from. */
type CategorySeed = {
  /**
   * Must be unique in the whole tree and not 0, which stands for "no parent". With a duplicate,
   * `categoryById` would keep only the later category, and both would seem to have the same
   * children. Options are numbered separately: 12 is Cars here and "Used" among the conditions.
   */
  id: number;
  /**
   * English, Russian and Armenian, in that order.
   */
  title: Texts;
  /**
   * Set for the top categories only.
   */
  icon?: string;
  /** What its ads' photos show. */
  photo?: readonly string[];
  /** How many ads it has, and their prices in dram. */
  ads?: number;
  /**
   * Goes together with `ads`: each seed that has a number of ads has a price range, too. The lower
   * limit comes first, so cars run from 1,200,000 to 38,000,000.
   */
  prices?: readonly [from: number, to: number];
  /** The types of ads and of items, which people choose before the form. */
  adTypes?: readonly { id: number; title: Texts }[];
  /**
   * Mostly the shared `conditions`, but garages have their own, stone or metal. Garages also have
   * `adTypes`, so their ids 21 and 22 stay clear of the 1 and 2 of `offers`.
   */
  subTypes?: readonly { id: number; title: Texts }[];
  /** The types of ads, if people choose them in the form. */
  kinds?: readonly { id: number; title: Texts }[];
  /** Only verified companies post here. */
  forCompanies?: boolean;
  /** People who post here are offered combos, which are packages of promotions. */
  hasCombos?: boolean;
  /**
   * Can be nested to any depth; Vehicles, Parts and Car parts make three levels. A seed without
   * children is a leaf.
   */
  children?: readonly CategorySeed[];
};

/**
 * These ids hold for `adTypes` only. The `kinds` of Land number the same words differently: there
 * 2 is for sale, 3 for rent and 1 wanted, so an id means nothing without the field it comes from.
 */
const offers = [
  { id: 1, title: ['For sale', 'Продажа', 'Վաճառք'] },
  { id: 2, title: ['For rent', 'Аренда', 'Վարձակալություն'] },
] as const;
/** The conditions of items: posting starts with them, and forms and filters offer them, too. */
export const conditions = [
  { id: 11, title: ['New', 'Новое', 'Նոր'] },
  { id: 13, title: ['Like new', 'Как новое', 'Նորի պես'] },
  { id: 12, title: ['Used', 'Б/у', 'Օգտագործված'] },
] as const;
/** For vacancies and job seekers. */
export const schedules = [
  { id: 1, title: ['Full time', 'Полный день', 'Լրիվ դրույք'] },
  { id: 2, title: ['Part time', 'Неполный день', 'Կես դրույք'] },
  { id: 3, title: ['Remote', 'Удалённо', 'Հեռավար'] },
] as const;

/**
 * The order here is the order of `categories`. Ads are given for leaves only, and a top category
 * such as Clothing can be a leaf itself. The list `homes` at the end repeats some of these ids by
 * hand, so a new kind of flat or house, or a changed id, has to be entered there as well.
 */
const categorySeeds: readonly CategorySeed[] = [
  {
    id: 10,
    title: ['Vehicles', 'Транспорт', 'Տրանսպորտ'],
    icon: 'vehicles',
    children: [
      {
        id: 12,
        title: ['Cars', 'Автомобили', 'Ավտոմեքենաներ'],
        photo: ['car'],
        ads: 90,
        prices: [1_200_000, 38_000_000],
        adTypes: offers,
      },
      {
        id: 14,
        title: ['Showrooms', 'Автосалоны', 'Ավտոսրահներ'],
        photo: ['car'],
        forCompanies: true,
      },
      {
        id: 15,
        title: ['Motorcycles', 'Мотоциклы', 'Մոտոցիկլետներ'],
        photo: ['part'],
      },
      {
        id: 13,
        title: ['Parts', 'Запчасти', 'Պահեստամասեր'],
        children: [
          {
            id: 131,
            title: ['Car parts', 'Автозапчасти', 'Ավտոպահեստամասեր'],
            photo: ['part'],
            ads: 36,
            prices: [3_000, 450_000],
            subTypes: conditions,
          },
          {
            id: 132,
            title: ['Tires and wheels', 'Шины и диски', 'Անվադողեր և անվահեծեր'],
            photo: ['part'],
            ads: 14,
            prices: [12_000, 380_000],
            subTypes: conditions,
          },
        ],
      },
    ],
  },
  {
    id: 20,
    title: ['Real estate', 'Недвижимость', 'Անշարժ գույք'],
    icon: 'realty',
    children: [
      {
        id: 21,
        title: ['Apartments', 'Квартиры', 'Բնակարաններ'],
        children: [
          {
            id: 211,
            title: ['Apartments for sale', 'Продажа квартир', 'Բնակարանների վաճառք'],
            photo: ['flat', 'room', 'room'],
            ads: 48,
            prices: [14_000_000, 120_000_000],
          },
          {
            id: 212,
            title: ['Apartments for rent', 'Аренда квартир', 'Բնակարանների վարձակալություն'],
            photo: ['room', 'flat', 'room'],
            ads: 34,
            prices: [90_000, 900_000],
            hasCombos: true,
          },
        ],
      },
      {
        id: 22,
        title: ['Houses', 'Дома', 'Առանձնատներ'],
        photo: ['house', 'room'],
        ads: 26,
        prices: [18_000_000, 260_000_000],
        adTypes: offers,
      },
      {
        id: 23,
        title: ['Garages', 'Гаражи', 'Ավտոտնակներ'],
        photo: ['house'],
        adTypes: offers,
        subTypes: [
          { id: 21, title: ['Stone', 'Каменный', 'Քարե'] },
          { id: 22, title: ['Metal', 'Металлический', 'Մետաղական'] },
        ],
      },
      {
        id: 24,
        title: ['Land', 'Земельные участки', 'Հողատարածքներ'],
        photo: ['house'],
        kinds: [
          { id: 2, title: ['For sale', 'Продажа', 'Վաճառք'] },
          { id: 3, title: ['For rent', 'Аренда', 'Վարձակալություն'] },
          { id: 1, title: ['Wanted', 'Куплю', 'Կգնեմ'] },
        ],
      },
    ],
  },
  {
    id: 30,
    title: ['Electronics', 'Электроника', 'Էլեկտրոնիկա'],
    icon: 'electronics',
    children: [
      {
        id: 31,
        title: ['Phones', 'Телефоны', 'Հեռախոսներ'],
        photo: ['phone'],
        ads: 46,
        prices: [25_000, 640_000],
        subTypes: conditions,
      },
      {
        id: 32,
        title: ['Laptops', 'Ноутбуки', 'Նոութբուքեր'],
        photo: ['laptop'],
        ads: 28,
        prices: [80_000, 1_300_000],
        subTypes: conditions,
      },
    ],
  },
  {
    id: 40,
    title: ['Home and garden', 'Дом и сад', 'Տուն և այգի'],
    icon: 'home',
    children: [
      {
        id: 41,
        title: ['Furniture', 'Мебель', 'Կահույք'],
        photo: ['furniture', 'room'],
        ads: 30,
        prices: [8_000, 780_000],
        subTypes: conditions,
      },
      {
        id: 42,
        title: ['Tools', 'Инструменты', 'Գործիքներ'],
        photo: ['tool'],
        ads: 18,
        prices: [5_000, 190_000],
        subTypes: conditions,
      },
    ],
  },
  {
    id: 50,
    title: ['Clothing', 'Одежда', 'Հագուստ'],
    icon: 'clothing',
    photo: ['clothes'],
    ads: 26,
    prices: [3_000, 95_000],
    subTypes: conditions,
  },
  {
    id: 60,
    title: ['Jobs', 'Работа', 'Աշխատանք'],
    icon: 'jobs',
    children: [
      {
        id: 61,
        title: ['Vacancies', 'Вакансии', 'Թափուր աշխատատեղեր'],
        photo: ['job'],
        ads: 22,
        prices: [150_000, 1_200_000],
      },
      {
        id: 62,
        title: ['Resumes', 'Резюме', 'Ինքնակենսագրականներ'],
        photo: ['person'],
        ads: 12,
        prices: [150_000, 900_000],
      },
    ],
  },
  {
    id: 70,
    title: ['Services', 'Услуги', 'Ծառայություններ'],
    icon: 'services',
    photo: ['tool', 'job'],
    ads: 18,
    prices: [5_000, 250_000],
  },
  {
    id: 80,
    title: ['Pets', 'Животные', 'Կենդանիներ'],
    icon: 'pets',
    photo: ['pet'],
    ads: 16,
    prices: [5_000, 300_000],
  },
];

/**
 * The nesting is replaced by `parent`, which is 0 for a top category. Children are then found by
 * searching for their parent's id, and `isLeaf` saves that search where only their existence
 * matters.
 */
export type Category = Omit<CategorySeed, 'children'> & { parent: number; isLeaf: boolean };

/** All categories, parents before their children. */
export const categories: Category[] = (function flatten(seeds: readonly CategorySeed[], parent: number): Category[] {
  // Each category is followed at once by its whole branch, so Vehicles gives 10, 12, 14, 15, 13,
  // 131, 132 before 20 comes. `seed.id` is handed down as the parent: 131 gets 13, and 13 gets 10.
  // The default for `children` ends the recursion at a leaf, and taking it out of `seed` keeps the
  // nested seeds out of the result.
  return seeds.flatMap(({ children = [], ...seed }) => [
    { ...seed, parent, isLeaf: !children.length },
    ...flatten(children, seed.id),
  ]);
})(categorySeeds, 0);

/**
 * Holds the same objects as `categories`, not copies, so a change to one would show in both. An
 * unknown id gives undefined, and so does the parent 0 of a top category; a walk up the tree ends
 * there.
 */
export const categoryById = new Map(categories.map((category) => [category.id, category]));

/** The category and all that lies below it. */
export const withChildren = (id: number): number[] => [
  id,
  ...categories.filter(({ parent }) => parent === id).flatMap((child) => withChildren(child.id)),
];

/** The categories of flats and houses. */
export const homes = [21, 211, 212, 22];

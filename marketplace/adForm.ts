import { type Call, number, type Texts } from './call';
import { money } from './cards';
import { carBrands, conditions } from './seed/ads';
import { type Category, categoryById } from './seed/categories';
import { regions } from './seed/places';

type Attribute = { id: number; name: string; type: string; label: string; [field: string]: unknown };
type Section = { key: string; title?: Texts; attributes: (Attribute | false)[] };

/** Placing an ad costs something here. */
const PAID: Partial<Record<number, number>> = { 61: 2000, 70: 1000 };

const years = Array.from({ length: 40 }, (_, i) => String(2026 - i));
const kinds = {
  cars: [12],
  homes: [211, 212, 22],
  flats: [211, 212],
  things: [131, 132, 31, 32, 41, 42, 50],
  jobs: [61, 62],
};

/** What is asked for an ad of one category, as the app's form describes itself. */
export function adForm(call: Call) {
  const category = categoryById.get(number(call, 'categoryId'));
  if (!category) return { fail: 1 };

  const { say, userId, state } = call;
  const isOneOf = (kind: keyof typeof kinds) => kinds[kind].includes(category.id);
  const account = userId === undefined ? undefined : state.accounts.get(userId);

  const field = (id: number, name: string, type: string, label: Texts, more: object = {}): Attribute => ({
    id,
    name,
    type,
    label: say(label),
    ...more,
  });
  /** Options by label; labels that are numbers come as a list, which keeps its order. */
  const choice = (id: number, name: string, label: Texts, options: readonly (Texts | string)[], more: object = {}) =>
    field(id, name, 'dropdown', label, {
      data: options.map((option, i) => ({ key: say(option), value: i + 1 })),
      ...more,
    });

  const sections: Section[] = [
    {
      key: 'fsec_photos',
      title: ['Photos', 'Фотографии', 'Լուսանկարներ'],
      attributes: [
        field(1, 'photos', 'photos', ['Photos', 'Фотографии', 'Լուսանկարներ'], {
          max: 20,
          placeholder: say(['Up to 20 photos', 'До 20 фотографий', 'Մինչև 20 լուսանկար']),
        }),
      ],
    },
    {
      key: 'fsec_1',
      title: ['Place', 'Место', 'Վայր'],
      attributes: [
        field(2, 'location', 'dropdown', ['Location', 'Местоположение', 'Գտնվելու վայր'], { data: places(call) }),
        isOneOf('homes') &&
          field(3, 'address', 'address', ['Address', 'Адрес', 'Հասցե'], {
            canHideAddress: 1,
            hideAddressLabel: say(['Hide the exact address', 'Скрыть точный адрес', 'Թաքցնել ճշգրիտ հասցեն']),
            showHouseNumber: 1,
            houseNumberLabel: say(['Building', 'Дом', 'Շենք']),
            showApartmentNumber: isOneOf('flats') ? 1 : 0,
            apartmentNumberLabel: say(['Apartment', 'Квартира', 'Բնակարան']),
            apartmentNumberPlaceholder: say(['Only you see it', 'Видите только вы', 'Տեսնում եք միայն դուք']),
          }),
      ],
    },
    {
      key: 'fsec_2',
      title: ['Details', 'Подробности', 'Մանրամասներ'],
      attributes: [
        ...(isOneOf('cars')
          ? [
              field(10, 'vin', 'text', ['VIN', 'VIN-код', 'VIN կոդ'], { maxlength: 17, uppercase: true }),
              choice(
                11,
                'make',
                ['Make', 'Марка', 'Մակնիշ'],
                carBrands.map(({ title }) => title),
              ),
              field(12, 'model', 'dropdown', ['Model', 'Модель', 'Մոդել']),
              choice(13, 'year', ['Year', 'Год', 'Տարեթիվ'], years),
              choice(
                14,
                'transmission',
                ['Transmission', 'Коробка передач', 'Փոխանցումատուփ'],
                [
                  ['Automatic', 'Автомат', 'Ավտոմատ'],
                  ['Manual', 'Механика', 'Մեխանիկական'],
                ],
              ),
              field(15, 'mileage', 'number', ['Mileage, km', 'Пробег, км', 'Վազք, կմ'], { maxlength: 7 }),
            ]
          : []),
        ...(isOneOf('homes')
          ? [
              choice(20, 'rooms', ['Rooms', 'Комнаты', 'Սենյակներ'], ['1', '2', '3', '4', '5', '6+']),
              field(21, 'area', 'number', ['Area, m²', 'Площадь, м²', 'Մակերես, մ²'], { maxlength: 6 }),
            ]
          : []),
        isOneOf('flats') && field(22, 'floor', 'number', ['Floor', 'Этаж', 'Հարկ'], { maxlength: 2 }),
        (isOneOf('things') || isOneOf('cars')) &&
          choice(30, 'condition', ['Condition', 'Состояние', 'Վիճակ'], conditions),
        isOneOf('jobs') &&
          choice(
            40,
            'schedule',
            ['Schedule', 'График', 'Գրաֆիկ'],
            [
              ['Full time', 'Полный день', 'Լրիվ դրույք'],
              ['Part time', 'Неполный день', 'Կես դրույք'],
              ['Remote', 'Удалённо', 'Հեռավար'],
            ],
          ),
      ],
    },
    {
      key: 'fsec_price',
      title: isOneOf('jobs') ? ['Salary', 'Зарплата', 'Աշխատավարձ'] : ['Price', 'Цена', 'Գին'],
      attributes: [
        field(50, 'price', 'price', ['Price', 'Цена', 'Գին']),
        field(51, 'currency', 'dropdown', ['Currency', 'Валюта', 'Արժույթ'], {
          data: { '֏': 0, $: 1, '€': 2, '₽': 3 },
          value: 0,
          valueLabel: '֏',
        }),
      ],
    },
    {
      key: 'fsec_text',
      title: ['Description', 'Описание', 'Նկարագրություն'],
      attributes: [
        field(60, 'title', 'text', ['Title', 'Заголовок', 'Վերնագիր'], { maxlength: 70 }),
        field(61, 'description', 'textarea', ['Description', 'Описание', 'Նկարագրություն']),
      ],
    },
    {
      key: 'fsec_contacts',
      title: ['Contacts', 'Контакты', 'Կոնտակտներ'],
      attributes: [
        !!account &&
          field(70, 'contacts', 'contacts', ['Contacts', 'Контакты', 'Կոնտակտներ'], {
            data: { phone: { type: 0, value: account.phone } },
            value: ['phone'],
          }),
      ],
    },
  ];

  const shown = sections
    .map(({ attributes, ...section }) => ({ ...section, attributes: attributes.filter((attribute) => !!attribute) }))
    .filter(({ attributes }) => attributes.length);

  return {
    _sectionOrder: shown.map(({ key }) => key),
    _sectionTitles: Object.fromEntries(shown.map(({ key, title = '' }) => [key, say(title)])),
    _sectionDescriptions: {},
    _options: { generateTitle: 0, autoTitle: 0 },
    ...Object.fromEntries(
      shown.map(({ key, attributes }) => [
        key,
        Object.fromEntries(attributes.map((attribute) => [attribute.name, attribute])),
      ]),
    ),
    ...offers(call, category),
    ...placement(call, category),
  };
}

/** Regions under "0", cities under their region, each with its point on the map. */
const places = ({ say }: Call) => {
  const entry = ({ title, id, latitude, longitude }: (typeof regions)[number]) => [
    say(title),
    id,
    [latitude, longitude],
  ];
  return {
    0: regions.map(entry),
    ...Object.fromEntries(regions.map(({ id, cities = [] }) => [id, cities.map(entry)])),
  };
};

const offers = ({ say }: Call, { adTypes }: Category) =>
  adTypes && {
    type: {
      ad_type: {
        id: 5,
        name: 'ad_type',
        type: 'dropdown',
        label: say(['Kind of ad', 'Вид объявления', 'Հայտարարության տեսակ']),
        data: Object.fromEntries(adTypes.map(({ id, title }) => [say(title), id])),
      },
    },
  };

function placement({ say }: Call, { id }: Category) {
  const cost = PAID[id];
  return (
    cost && {
      paid_info: {
        paid: 1,
        show_message: 1,
        cost,
        cost_str: money(cost),
        balance_str: money(0),
        bundle: { available: 0, from: 0 },
        can_purchase_bundle: true,
        bundle_purchasable_category_id: id,
        message: say([
          `An ad in this category costs ${money(cost)}.`,
          `Объявление в этой категории стоит ${money(cost)}.`,
          `Այս կատեգորիայում հայտարարությունն արժե ${money(cost)}։`,
        ]),
      },
    }
  );
}

/*
 * Builds the marketplace's answer that tells the app which fields to show for an ad of one
 * category. `adForm` lists the sections in order, with `false` where the category doesn't need a
 * field, then drops those gaps and the sections they empty. For a form that was sent before,
 * `withSent` puts the old values back. `offers`, `placement`, `companyGate` and `aboutOwner` add
 * parts outside the sections, or nothing where the category has no use for them. Labels come in
 * three languages, and `say` from the call picks one.
 */
import { BusinessVerificationStatus, CompanyVerificationState } from '../src/common/enums';
import { findBundle } from './bundles';
import { type Call, number, type Texts } from './call';
import {
  bodyTypes,
  carIds,
  driveTypes,
  engineSizes,
  engineTypes,
  modelsOf,
  motorcycleBrands,
  transmissions,
  years,
} from './cars';
import { money } from './cards';
import { currencyOptions } from './currencies';
import { carBrands, colours, conditions, swatches } from './seed/ads';
import { type Category, homes } from './seed/categories';
import { regions } from './seed/places';
import { employerOf, resumeOf } from './resumes';
import type { SentForm } from './state';

/**
 * The open index lets a field carry what its type needs, such as `data` or `formElements`. These
 * extras are `unknown`, so `withSent` checks them at run time before it maps over them.
 */
export type Attribute = { id: number; name: string; type: string; label: string; [field: string]: unknown };
type Section = { key: string; title?: Texts; attributes: (Attribute | false)[] };

/** Placing an ad costs something here. */
export const PAID: Partial<Record<number, number>> = { 61: 2000, 70: 1000 };

/**
 * Category ids by what is asked for them. "flats" refines "homes": it is looked at just where a
 * category has already passed as a home, so an id that is missing from `homes` gets neither floor
 * nor apartment number.
 */
const kinds = {
  cars: [12, 14],
  homes,
  flats: [211, 212],
  things: [131, 132, 31, 32, 41, 42, 50],
  jobs: [61, 62],
};

const isOneOf = ({ id }: Category, kind: keyof typeof kinds) => kinds[kind].includes(id);

/**
 * Ties the helpers to one call, whose `say` words the labels. `more` is spread last in `field`, so
 * it can also replace the basic properties. `choice` and `options` number their entries from 1 by
 * position: an option inserted in the middle changes what the numbers sent earlier mean.
 */
const fieldsIn = ({ say }: Call) => {
  const field = (id: number, name: string, type: string, label: Texts, more: object = {}): Attribute => ({
    id,
    name,
    type,
    label: say(label),
    ...more,
  });
  return {
    field,
    /** Options by label; labels that are numbers come as a list, which keeps its order. */
    choice: (id: number, name: string, label: Texts, options: readonly (Texts | string)[], more: object = {}) =>
      field(id, name, 'dropdown', label, {
        data: options.map((option, i) => ({ key: say(option), value: i + 1 })),
        ...more,
      }),
    // For the mileage unit this gives km as 1 and miles as 2. JavaScript moves object keys that
    // are whole numbers to the front in ascending order, so labels like "10" belong in `choice`.
    options: (labels: readonly Texts[]) => Object.fromEntries(labels.map((label, i) => [say(label), i + 1])),
  };
};

/**
 * The model field has no `data` here, since models depend on the make; `withSent` adds it for the
 * make that was sent. Brands are offered under their own ids, not by position, so that `modelsOf`
 * can look up the number that comes back.
 */
const brandAndModel = (call: Call, brands: { id: number; title: string }[]) => {
  const { field } = fieldsIn(call);
  return [
    field(11, 'make', 'dropdown', ['Make', 'Марка', 'Մակնիշ'], {
      data: Object.fromEntries(brands.map(({ id, title }) => [title, id])),
    }),
    field(carIds.model, 'model', 'dropdown', ['Model', 'Модель', 'Մոդել'], { chain: ['model', 'bodies'] }),
  ];
};

/**
 * The mileage has the id 15, which is why `adForm` files its unit under `15_unit`. Registration
 * carries two nested inputs in `formElements`; their keys are also the names under which
 * `withSent` looks for sent values, so renaming one loses the value on editing.
 */
function carFields(call: Call) {
  const { field, choice, options } = fieldsIn(call);
  return [
    field(10, 'vin', 'text', ['VIN', 'VIN-код', 'VIN կոդ'], { maxlength: 17, uppercase: true }),
    ...brandAndModel(call, carBrands),
    choice(carIds.year, 'year', ['Year', 'Год', 'Տարեթիվ'], years),
    choice(carIds.body, 'body_type', ['Body type', 'Кузов', 'Թափքի տեսակ'], bodyTypes),
    choice(carIds.engine, 'engine_type', ['Engine', 'Двигатель', 'Շարժիչ'], engineTypes, {
      chain: ['engine', 'sizes'],
    }),
    choice(carIds.size, 'engine_size', ['Engine size', 'Объём двигателя', 'Շարժիչի ծավալ'], engineSizes),
    choice(carIds.transmission, 'transmission', ['Transmission', 'Коробка передач', 'Փոխանցումատուփ'], transmissions),
    choice(19, 'drive_type', ['Drive', 'Привод', 'Քարշակ'], driveTypes),
    field(15, 'mileage', 'number', ['Mileage', 'Пробег', 'Վազք'], { maxlength: 7 }),
    field(150, '_mileage_unit', 'dropdown', ['Unit', 'Единица', 'Միավոր'], {
      data: options([
        ['km', 'км', 'կմ'],
        ['miles', 'мили', 'մղոն'],
      ]),
      value: 1,
    }),
    field(151, 'colour', 'dropdown', ['Colour', 'Цвет', 'Գույն'], {
      data: options(colours),
      icons: swatches,
    }),
    field(152, 'car_reg_type', 'carreg', ['Registration', 'Учёт', 'Հաշվառում'], {
      data: options([
        ['Registered in Armenia', 'С армянским учётом', 'Հաշվառված է Հայաստանում'],
        ['Registered abroad', 'С иностранным учётом', 'Հաշվառված է արտերկրում'],
        ['Not registered yet', 'Ещё не на учёте', 'Դեռ հաշվառված չէ'],
      ]),
      formElements: {
        country_of_registration: {
          title: call.say(['Country', 'Страна', 'Երկիր']),
          data: options([
            ['Georgia', 'Грузия', 'Վրաստան'],
            ['Germany', 'Германия', 'Գերմանիա'],
          ]),
        },
        car_reg_transit: {
          title: call.say(['On its way to Armenia', 'В пути в Армению', 'Ճանապարհին է դեպի Հայաստան']),
        },
      },
    }),
  ];
}

function homeFields(call: Call, category: Category) {
  const { field, choice } = fieldsIn(call);
  return [
    choice(20, 'rooms', ['Rooms', 'Комнаты', 'Սենյակներ'], ['1', '2', '3', '4', '5', '6+']),
    field(21, 'area', 'number', ['Area, m²', 'Площадь, м²', 'Մակերես, մ²'], { maxlength: 6 }),
    isOneOf(category, 'flats') && field(22, 'floor', 'number', ['Floor', 'Этаж', 'Հարկ'], { maxlength: 2 }),
    field(23, 'amenities', 'multicheck', ['Amenities', 'Удобства', 'Հարմարություններ'], {
      multivalue: 1,
      data: {
        [call.say(['Balcony', 'Балкон', 'Պատշգամբ'])]: 9,
        [call.say(['Parking', 'Парковка', 'Կայանատեղի'])]: 10,
        [call.say(['Natural gas', 'Газ', 'Բնական գազ'])]: 11,
      },
    }),
    field(24, 'cadastral', 'cadastral', ['Cadastral number', 'Кадастровый номер', 'Կադաստրային համար']),
    field(25, 'ownership', 'document', ['Proof of ownership', 'Право собственности', 'Սեփականության վկայական'], {
      infotext1: call.say([
        'Only our moderators see it.',
        'Видят только модераторы.',
        'Տեսնում են միայն մոդերատորները։',
      ]),
    }),
  ];
}

/**
 * The places of delivery are sent as `delivery_places`, beside the choice itself, and `withSent`
 * finds them by that name in `inputElements`. The part number is asked for in category 131 alone.
 */
function thingFields(call: Call, { id }: Category) {
  const { field, options } = fieldsIn(call);
  return [
    field(31, 'delivery', 'radiogroup', ['Delivery', 'Доставка', 'Առաքում'], {
      data: options([
        ['I deliver', 'Доставлю', 'Կառաքեմ'],
        ['Pick up only', 'Только самовывоз', 'Միայն տեղում'],
      ]),
      info: [call.say(['Say where to', 'Укажите, куда', 'Նշեք՝ ուր'])],
      inputElements: [{ name: 'delivery_places', label: call.say(['Places', 'Места', 'Վայրեր']) }],
    }),
    field(34, 'exchange', 'checkbox', ['Open to exchange', 'Возможен обмен', 'Հնարավոր է փոխանակում']),
    id === 131 &&
      field(32, 'part_number', 'autopartnum', ['Part number', 'Номер детали', 'Դետալի համար'], {
        multivalue: 1,
        maxlength: 30,
        hideNumberLabel: call.say(['Hide the number', 'Скрыть номер', 'Թաքցնել համարը']),
      }),
  ];
}

/** What is asked for an ad of one category, as the app's form describes itself; with what was sent for the ad before. */
export function adForm(call: Call, category: Category | undefined, sent?: SentForm) {
  if (!category) return { fail: 1 };

  const { say, userId, state } = call;
  const { field, choice } = fieldsIn(call);
  // `undefined` for visitors and for an id without an account. The contacts then drop out, and as
  // they are the only attribute of `fsec_contacts`, the section goes with them.
  const account = userId === undefined ? undefined : state.accounts.get(userId);
  const isHome = isOneOf(category, 'homes');
  const isJob = isOneOf(category, 'jobs');

  // The order here becomes `_sectionOrder`. Names must differ within a section, as the answer
  // files attributes by name and a later one would replace an earlier.
  const sections: Section[] = [
    {
      key: 'fsec_photos',
      title: ['Photos', 'Фотографии', 'Լուսանկարներ'],
      attributes: [
        field(1, 'photos', 'photos', ['Photos', 'Фотографии', 'Լուսանկարներ'], {
          max: 12,
          placeholder: say(['Up to 12 photos', 'До 12 фотографий', 'Մինչև 12 լուսանկար']),
          value: sent?.photos.map(({ id, drawing }) => ({ id, url: `${call.origin}/photos/${drawing}.svg` })),
        }),
      ],
    },
    {
      key: 'fsec_1',
      title: ['Place', 'Место', 'Վայր'],
      attributes: [
        field(2, 'location', 'dropdown', ['Location', 'Местоположение', 'Գտնվելու վայր'], { data: places(call) }),
        category.id === 70 &&
          field(4, 'service_area', 'dropdown', ['Where you work', 'Где вы работаете', 'Որտեղ եք աշխատում'], {
            data: places(call),
            multivalue: 1,
          }),
        isHome &&
          field(3, 'address', 'address', ['Address', 'Адрес', 'Հասցե'], {
            multivalue: 1,
            canHideAddress: 1,
            hideAddressLabel: say(['Hide the exact address', 'Скрыть точный адрес', 'Թաքցնել ճշգրիտ հասցեն']),
            showHouseNumber: 1,
            mode: 1,
            houseNumberLabel: say(['Building', 'Дом', 'Շենք']),
            showApartmentNumber: isOneOf(category, 'flats') ? 1 : 0,
            apartmentNumberLabel: say(['Apartment', 'Квартира', 'Բնակարան']),
            apartmentNumberPlaceholder: say(['Only you see it', 'Видите только вы', 'Տեսնում եք միայն դուք']),
          }),
      ],
    },
    {
      key: 'fsec_2',
      title: ['Details', 'Подробности', 'Մանրամասներ'],
      attributes: [
        ...(isOneOf(category, 'cars') ? carFields(call) : []),
        ...(category.id === 15 ? brandAndModel(call, motorcycleBrands) : []),
        ...(isHome ? homeFields(call, category) : []),
        (isOneOf(category, 'things') || isOneOf(category, 'cars')) &&
          choice(30, 'condition', ['Condition', 'Состояние', 'Վիճակ'], conditions),
        ...(isOneOf(category, 'things') ? thingFields(call, category) : []),
        isJob &&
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
      key: 'idcarcompat',
      title: ['Fits these cars', 'Подходит к машинам', 'Համապատասխանում է մեքենաներին'],
      attributes: [
        category.id === 131 &&
          field(33, 'car_compat', 'carpartscompat', ['Cars', 'Машины', 'Մեքենաներ'], { maxItems: 3 }),
      ],
    },
    {
      key: 'fsec_price',
      title: isJob ? ['Salary', 'Зарплата', 'Աշխատավարձ'] : ['Price', 'Цена', 'Գին'],
      attributes: [
        isJob
          ? field(50, 'salary_from', 'price', ['From', 'От', 'Սկսած'])
          : field(50, 'price', 'price', ['Price', 'Цена', 'Գին']),
        field(51, 'currency', 'dropdown', ['Currency', 'Валюта', 'Արժույթ'], {
          data: currencyOptions,
          value: 0,
          valueLabel: '֏',
        }),
        (category.id === 212 || category.id === 24) &&
          choice(
            52,
            'price_frequency',
            ['Paid', 'Оплата', 'Վճարում'],
            [
              ['monthly', 'ежемесячно', 'ամսական'],
              ['daily', 'посуточно', 'օրական'],
            ],
            { value: 1 },
          ),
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
            multivalue: 1,
            data: { phone: { type: 0, value: account.phone }, viber: { type: 2, value: account.phone } },
            value: ['phone'],
          }),
      ],
    },
  ];

  // The gaps have to go first, because a section that holds nothing but `false` doesn't count as
  // empty before. In category 12, `idcarcompat` starts as a list with one `false`, becomes an
  // empty list and is left out, so neither the order nor the titles mention it.
  const shown = sections
    .map(({ attributes, ...section }) => ({ ...section, attributes: attributes.filter((attribute) => !!attribute) }))
    .filter(({ attributes }) => attributes.length);

  // Sections stand in the answer under their own keys. Spreading `undefined` or `false` adds
  // nothing, which is how the parts at the end stay out. They come after the sections, so a
  // section called `type` or `paid_info` would be overwritten.
  return {
    category_id: category.id,
    _sectionOrder: shown.map(({ key }) => key),
    _sectionTitles: Object.fromEntries(shown.map(({ key, title = '' }) => [key, say(title)])),
    _sectionDescriptions: {},
    _options: { generateTitle: isOneOf(category, 'cars') ? 1 : 0, autoTitle: category.id === 15 ? 1 : 0 },
    ...Object.fromEntries(
      shown.map(({ key, attributes }) => [
        key,
        Object.fromEntries(
          attributes.map((attribute) => [
            // A unit stands under the id of what it measures.
            attribute.name === '_mileage_unit' ? '15_unit' : attribute.name,
            sent ? withSent(attribute, sent) : attribute,
          ]),
        ),
      ]),
    ),
    ...offers(call, category, sent),
    ...placement(call, category),
    ...companyGate(call, category),
    ...aboutOwner(call, category),
  };
}

/** An attribute with the value that was sent for it. */
function withSent(attribute: Attribute, { values, carNames }: SentForm): Attribute {
  const { name, type, formElements, inputElements } = attribute;
  // A value sent as `name[]` wins over one under the plain name. `??` lets a sent 0 stay 0; just a
  // missing value falls back to the attribute's default, such as 1 for the mileage unit.
  const value = values[`${name}[]`] ?? values[name];
  if (type === 'photos') return attribute;
  // The label is cleared because it describes the default: the sign of the dram would otherwise
  // stay beside another currency. Places are split at commas, so "Gyumri,7,40.8,43.8" gives the id
  // 7, and names mustn't contain commas. Models are looked up for the sent make, or the chosen
  // model would have no option to match.
  return {
    ...attribute,
    valueLabel: undefined,
    // Several places come as name, id and point each.
    value:
      name === 'service_area' && Array.isArray(value)
        ? value.map((place) => Number(place.split(',')[1]))
        : (value ?? attribute.value),
    ...(name === 'model' && { data: modelsOf(Number(values.make)) }),
    ...(type === 'carpartscompat' && { valueStringList: carNames ?? [] }),
    ...(Array.isArray(inputElements) && {
      inputElements: inputElements.map((input: { name: string }) => ({ ...input, value: values[input.name] })),
    }),
    ...(formElements instanceof Object && {
      formElements: Object.fromEntries(
        Object.entries(formElements).map(([key, element]) => [key, { ...(element as object), value: values[key] }]),
      ),
    }),
  };
}

/** Regions under "0", cities under their region, each with its point on the map. */
const places = ({ say }: Call) => {
  const entry = ({ title, id, latitude, longitude }: (typeof regions)[number]) => [
    say(title),
    id,
    [latitude, longitude],
  ];
  // A region without `cities` still gets an entry, an empty list. Regions and cities share one
  // shape: title, id, and the pair of latitude and longitude, in that order.
  return {
    0: regions.map(entry),
    ...Object.fromEntries(regions.map(({ id, cities = [] }) => [id, cities.map(entry)])),
  };
};

/**
 * `adTypes` goes before `kinds`, and the same choice decides where the earlier value is read: from
 * `ad_type` for the first, from `type` for the second. The answer calls the field `ad_type` in
 * both cases. It doesn't pass through `withSent`, so its value is set here.
 */
function offers(call: Call, { adTypes, kinds: kindsOfAds }: Category, sent?: SentForm) {
  const options = adTypes ?? kindsOfAds;
  // With nothing sent under that name, `Number` gives `NaN`, which `chosen || undefined` below
  // turns into no choice; 0 counts as no choice as well.
  const chosen = sent ? Number(sent.values[adTypes ? 'ad_type' : 'type']) : number(call, 'adType');
  return (
    options && {
      type: {
        ad_type: {
          id: 5,
          name: 'ad_type',
          type: 'dropdown',
          label: call.say(['Kind of ad', 'Вид объявления', 'Հայտարարության տեսակ']),
          data: Object.fromEntries(options.map(({ id, title }) => [call.say(title), id])),
          value: chosen || undefined,
        },
      },
    }
  );
}

function placement({ say, state, userId }: Call, { id }: Category) {
  // For category 70 this is 1000, so the form states the cost, the balance and the bundle. For
  // category 12 it is `undefined`, and so is the result.
  const cost = PAID[id];
  const account = state.accounts.get(userId ?? 0);
  const bundle = findBundle(account, id, 'postings');
  return (
    cost && {
      paid_info: {
        paid: 1,
        show_message: 1,
        cost,
        cost_str: money(cost),
        balance_str: money(account?.wallet.balance ?? 0),
        bundle: { ...(bundle?.uses ?? { available: 0, from: 0 }), expirationDate: bundle?.expirationDate },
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

/** How far a company is, in the words of the posting form. */
const gateStates = {
  none: CompanyVerificationState.NEEDS_UPGRADE,
  [BusinessVerificationStatus.NEEDS_VERIFICATION]: CompanyVerificationState.NEEDS_VERIFICATION,
  [BusinessVerificationStatus.DRAFT]: CompanyVerificationState.NEEDS_VERIFICATION,
  [BusinessVerificationStatus.SUBMITTED]: CompanyVerificationState.PENDING,
  [BusinessVerificationStatus.APPROVED]: CompanyVerificationState.VERIFIED,
  [BusinessVerificationStatus.REJECTED]: CompanyVerificationState.REJECTED,
};

/**
 * `none` covers visitors, missing accounts and accounts without a `companyState`, so these get
 * NEEDS_UPGRADE. DRAFT and NEEDS_VERIFICATION lead to the same state in the form. A new status
 * needs an entry in `gateStates`, or `state` would be `undefined`.
 */
function companyGate({ say, state, userId }: Call, { forCompanies }: Category) {
  return (
    forCompanies && {
      company_verification_info: {
        state: gateStates[state.accounts.get(userId ?? 0)?.companyState ?? 'none'],
        screen: {
          paragraphs: [
            {
              text: say([
                '<b>Showrooms</b> are open to verified companies only.',
                '<b>Автосалоны</b> — только для проверенных компаний.',
                '<b>Ավտոսրահները</b> միայն հաստատված ընկերությունների համար են։',
              ]),
            },
          ],
          actions: [
            { type: 'link', label: say(['Read more', 'Подробнее', 'Կարդալ ավելին']), url: '/help/25/' },
            { type: 'button', label: say(['Verify company', 'Подтвердить компанию', 'Հաստատել ընկերությունը']) },
          ],
        },
      },
    }
  );
}

/** People who look for work show their resume, those who offer it their company. */
function aboutOwner(call: Call, { id }: Category) {
  // The account may be missing here and is passed on as it is. Category 61 also has a price in
  // `PAID`, so its form carries both `paid_info` and `employerInfo`; categories other than 61 and
  // 62 add an empty object.
  const account = call.state.accounts.get(call.userId ?? 0);
  return {
    ...(id === 61 && { employerInfo: employerOf(call, account) }),
    ...(id === 62 && { resume: resumeOf(call, account) }),
  };
}

/*
 * Builds the description of an ad form as one plain object. A list of sections is put together for
 * the category, stripped of what doesn't apply, and turned into records by section key and
 * attribute name, with the order and titles listed beside them. For an existing ad, each attribute
 * passes through `withSent`, which puts the stored values in. Four helpers then add blocks of
 * their own at the top level, and each of them adds nothing when the category doesn't need it.
 */
import { BusinessVerificationStatus, CompanyVerificationState } from '../../src/common/enums';
import { sayStreet } from '../catalogue/addresses';
import { modelsOf, readCars } from '../catalogue/brands';
import { type Category, homes } from '../catalogue/categories';
import { type Call, number, type Texts } from '../common/call';
import { currencyOptions } from '../common/currencies';
import type { SentForm } from '../common/state';
import { money } from '../common/written';
import { findBundle } from '../people/bundles';
import { employerOf, resumeOf } from '../people/resumes';
import {
  type AdField,
  cars,
  compatibleCars,
  condition,
  detailsOf,
  findOption,
  flats,
  isConditioned,
  jobs,
  listOf,
  offerOf,
  optionsIn,
  placeFieldsOf,
  placesIn,
  priceFieldsOf,
  serviceAreaIds,
} from './adFields';
import { contactsField } from './callList';

/**
 * Unlike the label of an `AdField`, this one is already in the call's language. Whatever `row` or
 * `more` adds is typed as unknown, which is why `withSent` checks the shape of nested elements
 * before mapping them.
 */
export type Attribute = { id: number; name: string; type: string; label: string; [field: string]: unknown };
/**
 * A false attribute stands for a field that this category or caller doesn't get; `adForm` removes
 * it before anything reads it.
 */
type Section = { key: string; title?: Texts; attributes: (Attribute | false)[] };

/** The price of posting an ad, in dram, by category id. Other categories are free. */
export const PAID: Partial<Record<number, number>> = { 61: 2000, 70: 1000 };

/** Options whose labels are numbers are sent as a list, as a record would change their order. */
const describeOptions = (call: Call, options: NonNullable<AdField['options']>) =>
  options.some(({ title }) => typeof title === 'string')
    ? options.map(({ id, title }) => ({ key: title, value: id }))
    : optionsIn(call, options);

/**
 * Takes the call first, so that `describe(call)` can be handed to `map`. What `row` returns is
 * spread last and wins over the rest: the service area has no options and gets its `data` that
 * way. The options of `year` are a getter, so reading them here makes the list end at the current
 * year each time.
 */
const describe =
  (call: Call) =>
  ({ id, name, type, label, options, row }: AdField): Attribute => ({
    ...{ id, name, type, label: call.say(label) },
    ...(options && { data: describeOptions(call, options) }),
    ...row?.(call),
  });

/** The description of a category's ad form, as the app expects it; filled with `sent` for an existing ad. */
export function adForm(call: Call, category: Category | undefined, sent?: SentForm) {
  // The id in a request may match no category. This has to come before the first read of
  // `category.id`.
  if (!category) return { fail: 1 };

  const { say, userId, state } = call;
  // For fields that are written out here and not taken from `adFields`. Keys in `more` win over
  // the four basic ones.
  const field = (id: number, name: string, type: string, label: Texts, more: object = {}): Attribute => ({
    ...{ id, name, type, label: say(label) },
    ...more,
  });
  // Without an account the contacts attribute is false, and as it is the only one in its section,
  // the whole section disappears.
  const account = userId === undefined ? undefined : state.accounts.get(userId);
  const isHome = homes.includes(category.id);
  // Both job categories ask for `salary_from` instead of `price`, under the same attribute id 50.
  const isJob = jobs.includes(category.id);

  // The order here is the order in `_sectionOrder`.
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
        field(2, 'location', 'dropdown', ['Location', 'Местоположение', 'Գտնվելու վայր'], { data: placesIn(call) }),
        ...placeFieldsOf(category).map(describe(call)),
        isHome &&
          field(3, 'address', 'address', ['Address', 'Адрес', 'Հասցե'], {
            multivalue: 1,
            canHideAddress: 1,
            hideAddressLabel: say(['Hide the exact address', 'Скрыть точный адрес', 'Թաքցնել ճշգրիտ հասցեն']),
            showHouseNumber: 1,
            mode: 1,
            houseNumberLabel: say(['Building', 'Дом', 'Շենք']),
            showApartmentNumber: flats.includes(category.id) ? 1 : 0,
            apartmentNumberLabel: say(['Apartment', 'Квартира', 'Բնակարան']),
            apartmentNumberPlaceholder: say(['Only you see it', 'Видите только вы', 'Տեսնում եք միայն դուք']),
          }),
      ],
    },
    {
      key: 'fsec_2',
      title: ['Details', 'Подробности', 'Մանրամասներ'],
      attributes: detailsOf(category)
        // For a new ad, people have chosen the condition before the form.
        .filter((detail) => sent || detail !== condition || !isConditioned(category))
        .map(describe(call)),
    },
    {
      key: 'idcarcompat',
      title: ['Fits these cars', 'Подходит к машинам', 'Համապատասխանում է մեքենաներին'],
      attributes: [category.id === 131 && describe(call)(compatibleCars)],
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
        ...priceFieldsOf(category, sent?.values).map(describe(call)),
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
          field(70, 'contacts', 'contacts', ['Contacts', 'Контакты', 'Կոնտակտներ'], contactsField(account, sent)),
      ],
    },
  ];

  // False attributes have to go first: only then is a section such as `idcarcompat`, which holds
  // just [false] outside category 131, seen to be empty and dropped.
  const shown = sections
    .map(({ attributes, ...section }) => ({ ...section, attributes: attributes.filter((attribute) => !!attribute) }))
    .filter(({ attributes }) => attributes.length);

  // Attributes become a record by name, so two of the same name in one section would leave only
  // the last. Section keys share the top level with `category_id` and the blocks spread at the
  // end, so a new section key must differ from all of those.
  return {
    category_id: category.id,
    _sectionOrder: shown.map(({ key }) => key),
    _sectionTitles: Object.fromEntries(shown.map(({ key, title = '' }) => [key, say(title)])),
    _sectionDescriptions: {},
    _options: { generateTitle: cars.includes(category.id) ? 1 : 0, autoTitle: category.id === 15 ? 1 : 0 },
    ...Object.fromEntries(
      shown.map(({ key, attributes }) => [
        key,
        Object.fromEntries(
          attributes.map((attribute) => [
            // The app finds the unit of a field by the field's id and "_unit".
            attribute.name === '_mileage_unit' ? '15_unit' : attribute.name,
            sent ? withSent(call, attribute, sent) : attribute,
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
function withSent(call: Call, attribute: Attribute, { values }: SentForm): Attribute {
  const { name, type, formElements, inputElements } = attribute;
  // Fields with several values are stored under the name with brackets, and that entry is
  // preferred. If neither entry exists, the attribute's own default stays, such as 1 for
  // `_mileage_unit`; an empty string counts as sent and replaces the default.
  const value = values[`${name}[]`] ?? values[name];
  // These two were already filled from `sent` while the sections were built, so they skip the
  // general replacement of values.
  if (type === 'photos' || name === 'contacts') return attribute;
  // The order matters: later spreads replace earlier keys, so the translated address wins over the
  // raw one. `valueLabel` is cleared because it names the default currency, not the one sent. The
  // list of models depends on the sent make, so it can only be added here. Nested inputs are
  // stored under their own names: with `car_reg_type` "2" and `country_of_registration` "1", the
  // attribute gets "2" and its country element "1".
  return {
    ...attribute,
    valueLabel: undefined,
    value: name === 'service_area' ? serviceAreaIds(values) : (value ?? attribute.value),
    ...(name === 'address' && { value: listOf(values, name).map((part) => sayStreet(call, part)) }),
    ...(name === 'model' && { data: modelsOf(Number(values.make)) }),
    ...(type === 'carpartscompat' && { valueStringList: readCars(values.car_compat) }),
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

function offers(call: Call, category: Category, sent?: SentForm) {
  // Undefined for a category with neither `adTypes` nor `kinds`; the form then has no `type`
  // block.
  const offer = offerOf(category);
  // The stored key has to match the one that `offerOf` reads: `ad_type` for categories with
  // `adTypes`, otherwise `type`. For a new ad the choice comes with the request.
  const chosen = sent ? sent.values[category.adTypes ? 'ad_type' : 'type'] : number(call, 'adType');
  // The type of an existing ad can't be changed: it is the only option.
  const kept = sent && findOption(offer?.options, chosen);
  // Without a match, `kept` is undefined and the full list of options stays.
  const field = offer && describe(call)(kept ? { ...offer, options: [kept] } : offer);
  // A missing choice becomes NaN, and so undefined, which leaves the field unset; "3" becomes 3.
  return field && { type: { ad_type: { ...field, value: Number(chosen) || undefined } } };
}

function placement({ say, state, userId }: Call, { id }: Category) {
  // Undefined for a free category, which makes the whole result undefined, and spreading that adds
  // nothing. Category 61 gives 2000, category 70 gives 1000.
  const cost = PAID[id];
  const account = state.accounts.get(userId ?? 0);
  // Without a bundle, the form reports 0 available from 0 and no expiration date.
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
          `Այս բաժնում հայտարարությունն արժե ${money(cost)}։`,
        ]),
      },
    }
  );
}

/** The states of a company's verification, as the posting form names them. */
const gateStates = {
  none: CompanyVerificationState.NEEDS_UPGRADE,
  [BusinessVerificationStatus.NEEDS_VERIFICATION]: CompanyVerificationState.NEEDS_VERIFICATION,
  [BusinessVerificationStatus.DRAFT]: CompanyVerificationState.NEEDS_VERIFICATION,
  [BusinessVerificationStatus.SUBMITTED]: CompanyVerificationState.PENDING,
  [BusinessVerificationStatus.APPROVED]: CompanyVerificationState.VERIFIED,
  [BusinessVerificationStatus.REJECTED]: CompanyVerificationState.REJECTED,
};

/**
 * `satisfies` checks each entry as a `Texts` but keeps the exact keys, so a misspelt name in
 * `companyGate` doesn't compile.
 */
const companyGateTexts = {
  closed: [
    '<b>Showrooms</b> are open to verified companies only.',
    '<b>Автосалоны</b> — только для проверенных компаний.',
    '<b>Ավտոսրահները</b> միայն հաստատված ընկերությունների համար են։',
  ],
  beingChecked: [
    'We are checking your company’s documents. Then <b>Showrooms</b> will be open to you.',
    'Мы проверяем документы вашей компании. После этого вам откроются <b>Автосалоны</b>.',
    'Մենք ստուգում ենք Ձեր ընկերության փաստաթղթերը։ Դրանից հետո <b>Ավտոսրահները</b> Ձեզ հասանելի կլինեն։',
  ],
  more: ['Read more', 'Подробнее', 'Կարդալ ավելին'],
  verify: ['Verify company', 'Подтвердить компанию', 'Հաստատել ընկերությունը'],
} satisfies Record<string, Texts>;

function companyGate({ say, state, userId }: Call, { forCompanies }: Category) {
  const { closed, beingChecked, more, verify } = companyGateTexts;
  // A guest and an account without a company state both end up at `none`, which the form calls
  // NEEDS_UPGRADE.
  const gate = gateStates[state.accounts.get(userId ?? 0)?.companyState ?? 'none'];
  // True only for SUBMITTED. It decides both the paragraph and whether the button is there.
  const isPending = gate === CompanyVerificationState.PENDING;
  return (
    forCompanies && {
      company_verification_info: {
        state: gate,
        screen: {
          paragraphs: [{ text: say(isPending ? beingChecked : closed) }],
          actions: [
            { type: 'link', label: say(more), url: '/help/25/' },
            // No button during the check: starting over would cancel it.
            ...(isPending ? [] : [{ type: 'button', label: say(verify) }]),
          ],
        },
      },
    }
  );
}

/** Forms for vacancies show the employer, those for job seekers the resume. */
function aboutOwner(call: Call, { id }: Category) {
  const account = call.state.accounts.get(call.userId ?? 0);
  // Spreading false adds nothing, so categories other than 61 and 62 get neither key.
  return {
    ...(id === 61 && { employerInfo: employerOf(call, account) }),
    ...(id === 62 && { resume: resumeOf(call, account) }),
  };
}

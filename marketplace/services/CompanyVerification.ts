/*
 * Takes a company through verification in two forms, one for its details and one for its
 * documents. Both store their values in `account.companyPapers` through `keep`, and both describe
 * themselves when called without parts. Saving the details moves the account to draft unless it is
 * already approved; saving the documents moves it to submitted and sets the time by which the
 * papers are checked. Saving the details after that brings it back to draft.
 */
import { FormRowType } from '../../src/api/endpoints/FormSchema';
import { BusinessVerificationStatus } from '../../src/common/enums';
import { CHECK } from '../ads/ownAds';
import type { Call, Service, Texts } from '../common/call';
import { now } from '../common/time';
import { describeForm, findFaults, readForm, type Section } from '../people/form';
import { me, signedOut } from '../people/me';

const { Address, Checkbox, Document, Text } = FormRowType;

/**
 * The names of these fields become keys in `companyPapers`, which the document form uses too, so a
 * name must not occur in both.
 */
const information: Section[] = [
  {
    title: ['Company', 'Компания', 'Ընկերություն'],
    fields: [
      {
        name: 'company_name',
        type: Text,
        label: ['Legal name', 'Юридическое название', 'Իրավաբանական անվանում'],
        isNeeded: true,
      },
      { name: 'tax_code', type: Text, label: ['Tax code', 'ИНН', 'ՀՎՀՀ'], digits: 8, isNeeded: true },
      { name: 'director', type: Text, label: ['Director', 'Директор', 'Տնօրեն'] },
      { name: 'pays_vat', type: Checkbox, label: ['Pays VAT', 'Плательщик НДС', 'ԱԱՀ վճարող'] },
    ],
  },
  {
    title: ['Legal address', 'Юридический адрес', 'Իրավաբանական հասցե'],
    fields: [
      { name: 'legal_address', type: Address, label: ['Legal address', 'Юридический адрес', 'Իրավաբանական հասցե'] },
    ],
  },
  {
    title: ['Operational address', 'Фактический адрес', 'Գործունեության հասցե'],
    fields: [
      {
        name: 'operational_address',
        type: Address,
        label: ['Operational address', 'Фактический адрес', 'Գործունեության հասցե'],
      },
    ],
  },
];

/**
 * Just the certificate is required; a missing `warrant` doesn't stop the form.
 */
const documents: Section[] = [
  {
    title: ['Certificate', 'Свидетельство', 'Վկայական'],
    description: [
      'The state registration of the company, all four corners in the picture.',
      'Свидетельство о государственной регистрации, все четыре угла в кадре.',
      'Ընկերության պետական գրանցման վկայականը՝ բոլոր չորս անկյուններով։',
    ],
    fields: [
      { name: 'certificate', type: Document, label: ['Certificate', 'Свидетельство', 'Վկայական'], isNeeded: true },
    ],
  },
  {
    title: ['Power of attorney', 'Доверенность', 'Լիազորագիր'],
    description: ['Only if you are not the director.', 'Только если вы не директор.', 'Միայն եթե տնօրենը Դուք չեք։'],
    fields: [{ name: 'warrant', type: Document, label: ['Power of attorney', 'Доверенность', 'Լիազորագիր'] }],
  },
];

const received: Texts = ['Your documents have arrived', 'Документы получены', 'Ձեր փաստաթղթերը ստացված են'];

/** Stores the values of one of the two forms, or returns its errors. */
function keep(call: Call, sections: Section[]) {
  // A result of undefined or null means success, so callers go on only when they get nothing back.
  const account = me(call);
  if (!account) return { error_msg: call.say(signedOut) };
  // The papers stored so far are passed in along with the call, and the result then replaces the
  // whole object.
  const papers = readForm(call, sections, account.companyPapers);
  const errors = findFaults(call, sections, papers);
  // Papers with errors are discarded, so the last accepted values stay in place.
  if (!errors) account.companyPapers = papers;
  return errors;
}

/** The part of the service User that is about verifying a company. */
export const CompanyVerification: Service = {
  getCompanyVerificationBottomSheet: ({ say }) => ({
    success: 1,
    title: say(['Verify your company', 'Подтвердите компанию', 'Հաստատեք ընկերությունը']),
    description: say([
      'Verified companies may sell in showrooms.',
      'Проверенные компании могут продавать в автосалонах.',
      'Հաստատված ընկերությունները կարող են վաճառել ավտոսրահներում։',
    ]),
    benefits: [
      { title: say(['A sign beside your name', 'Знак рядом с именем', 'Նշան ձեր անվան կողքին']) },
      { title: say(['More trust from buyers', 'Больше доверия покупателей', 'Գնորդների ավելի մեծ վստահություն']) },
    ],
    subtitle: say(['What you need', 'Что понадобится', 'Ինչ է անհրաժեշտ']),
    requirements: [say(['The state registration', 'Государственная регистрация', 'Պետական գրանցում'])],
    button: { label: say(['Continue', 'Продолжить', 'Շարունակել']) },
  }),

  getCompanyVerificationInformationForm(call) {
    const account = me(call);
    // The form can be described without an account, as it then has no stored values to show.
    // Saving does need one, which `keep` checks.
    if (!call.parts.length) return describeForm(call, information, account?.companyPapers);
    const refusal = keep(call, information);
    // `keep` has already refused calls without an account; the second test tells the type checker
    // so.
    if (refusal || !account) return refusal;
    // An approved company keeps its state when it edits its details. Any other state, including
    // submitted or rejected, becomes draft.
    if (account.companyState !== BusinessVerificationStatus.APPROVED)
      account.companyState = BusinessVerificationStatus.DRAFT;
    return { success: 1 };
  },

  getCompanyVerificationDocumentsForm(call) {
    const account = me(call);
    const { say, state } = call;
    if (!call.parts.length) return describeForm(call, documents, account?.companyPapers);
    // The documents were uploaded before; the form sends only their names.
    for (const name of ['certificate', 'warrant']) {
      // A field that wasn't sent becomes an empty string here, so the lookup has a string to work
      // with.
      const upload = String(call.body[name] ?? '');
      // Has to happen before `keep`, which reads the form from the call. A known upload named
      // "a.jpg" becomes "upload/a.jpg"; a name that isn't among the uploads stays as it was sent.
      if (state.uploads.has(upload)) call.body[name] = `upload/${upload}`;
    }
    // Returns before the state changes, so a form without a certificate isn't marked as submitted.
    const refusal = keep(call, documents);
    if (refusal || !account) return refusal;
    account.companyState = BusinessVerificationStatus.SUBMITTED;
    // Set together with the submitted state, and counted anew from each successful submission.
    account.papersCheckedBy = now() + CHECK;
    return {
      title: say(received),
      message: say([
        'We check them within two working days, and tell you as soon as we know.',
        'Мы проверим их за два рабочих дня и сразу сообщим.',
        'Կստուգենք դրանք երկու աշխատանքային օրվա ընթացքում և անմիջապես կտեղեկացնենք Ձեզ։',
      ]),
      business_message: say([
        'Meanwhile you can fill in your business page.',
        'Тем временем можно заполнить бизнес-страницу.',
        'Մինչ այդ կարող եք լրացնել Ձեր բիզնես էջը։',
      ]),
    };
  },
};

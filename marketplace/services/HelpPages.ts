/*
 * Serves the help pages and the form for writing to support. The index is built from `sections`,
 * which refers to the entries of `topics` by id, so the two tables have to be changed together; a
 * single page is then looked up in `topics` by the same id. The support form uses one method for
 * two steps: without parts it describes the form, with parts it checks the input and answers with
 * errors or thanks. All texts are fixed, and the only thing taken from the account is the e-mail
 * address filled in beforehand.
 */
import { type FormRow, FormRowType } from '../../src/api/endpoints/FormSchema';
import { type Call, number, type Service, type Texts } from '../common/call';
import { me } from '../people/me';

/**
 * The body is one string for each language. Its line breaks and the signs that open a line, such
 * as `*`, `#`, `1.` or `(!)`, are part of the markup and are handed on without being turned into
 * HTML here. A translation therefore needs the same signs in the same places.
 */
type Topic = { title: Texts; body: Texts };

/** Help pages by their ids, in the site's own markup. */
const topics: Partial<Record<number, Topic>> = {
  3: {
    title: ['How to sell faster', 'Как продать быстрее', 'Ինչպես արագ վաճառել'],
    body: [
      '*Show it well\nGood photos sell. Take them by day, from several sides.\n@image photos/phone/help.svg 240 180\n\n\nThe whole thing fits in the picture.\n*Then\n1. Say what it is and what it isn’t.\n2. Ask for a fair price.\n3. Answer on the same day.\n=Tip An ad that is renewed stands on top again.',
      '*Покажите товар\nХорошие фото продают. Снимайте днём и с разных сторон.\n@image photos/phone/help.svg 240 180\n\n\nВещь целиком помещается в кадр.\n*Потом\n1. Опишите достоинства и недостатки.\n2. Назначьте честную цену.\n3. Отвечайте в тот же день.\n=Совет Обновлённое объявление снова оказывается наверху.',
      '*Լավ ցույց տվեք\nԼավ լուսանկարները վաճառում են։ Նկարեք ցերեկը և տարբեր կողմերից։\n@image photos/phone/help.svg 240 180\n\n\nԻրն ամբողջությամբ երևում է նկարում։\n*Հետո\n1. Նկարագրեք առավելություններն ու թերությունները։\n2. Նշեք ազնիվ գին։\n3. Պատասխանեք նույն օրը։\n=Խորհուրդ Թարմացված հայտարարությունը կրկին հայտնվում է վերևում։',
    ],
  },
  5: {
    title: ['Safe deals', 'Безопасные сделки', 'Անվտանգ գործարքներ'],
    body: [
      '#Meet in a public place.\n#Look at the thing before you pay.\n(!) Never tell anybody a code that we have sent you.',
      '#Встречайтесь в людном месте.\n#Осмотрите вещь до оплаты.\n(!) Никому не сообщайте коды, которые мы вам отправили.',
      '#Հանդիպեք մարդաշատ վայրում։\n#Զննեք իրը մինչև վճարելը։\n(!) Ոչ ոքի մի հայտնեք մեր ուղարկած կոդերը։',
    ],
  },
  8: {
    title: ['Paid ads', 'Платные объявления', 'Վճարովի հայտարարություններ'],
    body: [
      'In some categories an ad costs money.\n#It is paid from your wallet or out of a bundle.\n#Changes to a paid ad are free.',
      'В некоторых разделах объявления платные.\n#Они оплачиваются из кошелька или пакета.\n#Изменения бесплатны.',
      'Որոշ բաժիններում հայտարարությունները վճարովի են։\n#Վճարումը կատարվում է դրամապանակից կամ փաթեթից։\n#Փոփոխություններն անվճար են։',
    ],
  },
  12: {
    title: ['How ads are checked', 'Как проверяются объявления', 'Հայտարարությունների ստուգում'],
    body: [
      'New ads are online within minutes. We read them afterwards.\n#What breaks the rules is sent back, with the reason.\n#Once mended, it is checked before others see it again.',
      'Новые объявления публикуются в течение нескольких минут. Мы читаем их уже после публикации.\n#Нарушающее правила возвращается с указанием причины.\n#После исправления оно сначала проверяется и только потом публикуется снова.',
      'Նոր հայտարարությունները հրապարակվում են մի քանի րոպեում։ Մենք դրանք կարդում ենք հրապարակումից հետո։\n#Կանոնները խախտողը վերադարձվում է՝ պատճառը նշելով։\n#Ուղղելուց հետո այն նախ ստուգվում է, ապա կրկին հրապարակվում։',
    ],
  },
  14: {
    title: ['Terms of service', 'Условия использования', 'Օգտագործման պայմաններ'],
    body: [
      '*Your account\n1. One person, one account.\n2. You answer for what you post.\n*Our part\n1. We keep Kelvo running.\n2. We give your data to nobody without your leave.',
      '*Ваш аккаунт\n1. Один человек — один аккаунт.\n2. Вы отвечаете за то, что публикуете.\n*Наши обязанности\n1. Мы поддерживаем работу Kelvo.\n2. Мы не передаём ваши данные без вашего согласия.',
      '*Ձեր հաշիվը\n1. Մեկ մարդ՝ մեկ հաշիվ։\n2. Դուք եք պատասխանատու Ձեր հրապարակածի համար։\n*Մեր պարտականությունները\n1. Մենք ապահովում ենք Kelvo-ի աշխատանքը։\n2. Մենք Ձեր տվյալները չենք փոխանցում առանց Ձեր համաձայնության։',
    ],
  },
  25: {
    title: ['Verified companies', 'Проверенные компании', 'Հաստատված ընկերություններ'],
    body: [
      'Companies show their registration once.\n1. Fill in the form.\n2. Send the papers.',
      'Компании подтверждают регистрацию один раз.\n1. Заполните форму.\n2. Отправьте документы.',
      'Ընկերությունները հաստատում են գրանցումը մեկ անգամ։\n1. Լրացրեք ձևը։\n2. Ուղարկեք փաստաթղթերը։',
    ],
  },
  30: {
    title: ['Posting rules', 'Правила размещения', 'Տեղադրման կանոններ'],
    body: [
      '*What an ad is\n#One ad is about one thing.\n#The photos show that very thing.\n#The price is the real one.\n*What is not allowed\n#Things that the law forbids.\n#The same ad twice.\n(!) Ads that break the rules are removed.',
      '*Каким должно быть объявление\n#Одно объявление — об одной вещи.\n#На фотографиях именно эта вещь.\n#Цена настоящая.\n*Что запрещено\n#Всё, что запрещает закон.\n#Одно и то же объявление дважды.\n(!) Объявления, нарушающие правила, удаляются.',
      '*Ինչպիսին պետք է լինի հայտարարությունը\n#Մեկ հայտարարությունը մեկ իրի մասին է։\n#Լուսանկարներում հենց այդ իրն է։\n#Գինն իրական է։\n*Ինչն է արգելված\n#Այն, ինչ արգելում է օրենքը։\n#Նույն հայտարարությունը երկու անգամ։\n(!) Կանոնները խախտող հայտարարությունները հեռացվում են։',
    ],
  },
  43: {
    title: ['Your business on the homepage', 'Ваш бизнес на главной странице', 'Ձեր բիզնեսը գլխավոր էջում'],
    body: [
      'Businesses can show their logos on the homepage.\n#A place is paid from the wallet.\n#Your logo is shown as soon as you have paid.',
      'Компании могут разместить логотип на главной странице.\n#Место оплачивается из кошелька.\n#Ваш логотип появляется сразу после оплаты.',
      'Ընկերությունները կարող են իրենց լոգոն տեղադրել գլխավոր էջում։\n#Տեղը վճարվում է դրամապանակից։\n#Ձեր լոգոն երևում է վճարելուց անմիջապես հետո։',
    ],
  },
};

/**
 * Sets the order of the sections and of the pages in them. That order can't come from `topics`,
 * because an object lists whole-number keys from low to high, while the first section wants 3, 5,
 * 30, 12. Each page stands in one section now. A new page whose id isn't added here can be opened
 * by its id but isn't in the index.
 */
const sections: { title: Texts; topics: number[] }[] = [
  { title: ['Selling and buying', 'Продажа и покупка', 'Վաճառք և գնում'], topics: [3, 5, 30, 12] },
  { title: ['Paid services', 'Платные услуги', 'Վճարովի ծառայություններ'], topics: [8, 43] },
  { title: ['Account', 'Аккаунт', 'Հաշիվ'], topics: [25, 14] },
];

/**
 * The place of a subject in `subjects` becomes its value in the form: an ad is 1, a payment 2,
 * something else 3. Changing the order therefore changes what a number means. The thanks contain
 * HTML line breaks, unlike the help pages with their own markup.
 */
const words = {
  subject: ['Subject', 'Тема', 'Թեմա'],
  subjects: [
    ['An ad', 'Объявление', 'Հայտարարություն'],
    ['A payment', 'Оплата', 'Վճարում'],
    ['Something else', 'Другое', 'Այլ հարց'],
  ],
  email: ['E-mail address', 'Электронная почта', 'Էլ. փոստի հասցե'],
  message: ['Message', 'Сообщение', 'Հաղորդագրություն'],
  noAddress: ['This is no e-mail address.', 'Это не адрес электронной почты.', 'Սա էլ. փոստի հասցե չէ։'],
  noMessage: ['Please write a message.', 'Напишите сообщение.', 'Գրեք հաղորդագրություն։'],
  thanks: [
    'Thank you for your message.<br/>We answer within a day.',
    'Спасибо за сообщение.<br/>Мы ответим в течение дня.',
    'Շնորհակալություն հաղորդագրության համար։<br/>Կպատասխանենք մեկ օրվա ընթացքում։',
  ],
} as const;

/**
 * The names of the rows are a contract with `contactSupport`, which reads `email` and `message`
 * from the body and uses the same names as keys for its errors. Renaming a row here alone would
 * make its check fail on every message that is sent.
 */
function supportForm(call: Call) {
  const { say } = call;
  // The value 1 selects the first subject, since the numbering starts at 1 and not at 0. Someone
  // who isn't signed in, or has no address on the account, gets an empty e-mail field.
  const rows: FormRow[] = [
    {
      name: 'subject',
      type: FormRowType.Dropdown,
      label: say(words.subject),
      data: Object.fromEntries(words.subjects.map((subject, i) => [say(subject), i + 1])),
      value: 1,
    },
    {
      name: 'email',
      type: FormRowType.Email,
      label: say(words.email),
      placeholder: say(words.email),
      value: me(call)?.email ?? '',
    },
    { name: 'message', type: FormRowType.Textarea, label: say(words.message), placeholder: say(words.message) },
  ];
  // `message` is used on two levels: it is the only section of the form, and inside it also the
  // name of the text field. The rows are keyed by name and keep the order of the list.
  return { _sectionOrder: ['message'], message: Object.fromEntries(rows.map((row) => [row.name, row])) };
}

export const HelpPages: Service = {
  // The translated titles are the keys of the answer, so two sections must not have the same title
  // in any language, or the later one would replace the earlier. `topics` is renamed to `ids` here
  // because the table of that name is needed inside. An id without a page would still be listed,
  // with an empty title.
  getIndex: ({ say }) =>
    Object.fromEntries(
      sections.map(({ title, topics: ids }) => [
        say(title),
        ids.map((id) => ({ id, title: say(topics[id]?.title ?? '') })),
      ]),
    ),

  getTopic(call) {
    // Not every number has a page, and the type of the table says so. An unknown id is answered
    // with an empty object and not with an `error_msg`: 30 gives the posting rules, 4 gives {}.
    const topic = topics[number(call, 'id')];
    return topic ? { title: call.say(topic.title), body: call.say(topic.body) } : {};
  },

  contactSupport(call) {
    const { say, body, parts } = call;
    // The form is described before anything is checked, so that opening it doesn't already report
    // the empty fields as mistakes.
    if (!parts.length) return supportForm(call);
    // Joins the label of a field with what is wrong about it, both in the language of the call.
    const error = (label: Texts, message: Texts) => ({ label: say(label), message: say(message) });
    // Spreading `false` adds nothing, so a key exists only for a field that failed, and both can
    // be reported at once: a@b with a message of two spaces gives two errors. A missing address
    // becomes the text "undefined", which has no @ and fails. The message needs `?? ''` for the
    // same reason turned round: as "undefined" it would count as written.
    const errors = {
      ...(!/^\S+@\S+\.\S+$/.test(String(body.email)) && { email: error(words.email, words.noAddress) }),
      ...(!String(body.message ?? '').trim() && { message: error(words.message, words.noMessage) }),
    };
    // An empty object is truthy, so the keys are counted. `errors` is left out of the answer when
    // there are none, and the message itself isn't stored here.
    return Object.keys(errors).length ? { errors } : { message: say(words.thanks) };
  },
};

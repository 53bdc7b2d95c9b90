import { number, type Service, type Texts } from '../call';

type Topic = { title: Texts; body: Texts };

/** Help pages by their ids, in the site's own markup. */
const topics: Partial<Record<number, Topic>> = {
  8: {
    title: ['Paid ads', 'Платные объявления', 'Վճարովի հայտարարություններ'],
    body: [
      'In some categories an ad costs money.\n#It is paid from your wallet or out of a bundle.\n#Changes to a paid ad are free.',
      'В некоторых разделах объявления платные.\n#Они оплачиваются из кошелька или пакета.\n#Изменения бесплатны.',
      'Որոշ բաժիններում հայտարարությունները վճարովի են։\n#Վճարումը կատարվում է դրամապանակից կամ փաթեթից։\n#Փոփոխություններն անվճար են։',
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
};

export const HelpPages: Service = {
  getTopic(call) {
    const topic = topics[number(call, 'id')];
    return topic ? { title: call.say(topic.title), body: call.say(topic.body) } : {};
  },
};

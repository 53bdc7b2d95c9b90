import type { Hours, Shop } from '../common/state';

/** By the seller's id. */
export const shops: Partial<Record<number, Shop>> = {
  3: {
    banner: 'room/3',
    address: ['21 Komitas Avenue, Arabkir', 'Арабкир, проспект Комитаса, 21', 'Արաբկիր, Կոմիտասի պողոտա 21'],
    hours: [...Array<Hours>(5).fill(['09:00', '19:00']), ['10:00', '17:00']],
    hoursNote: ['On public holidays we are closed.', 'В праздничные дни мы закрыты.', 'Տոն օրերին փակ ենք։'],
    description: [
      'Every car that we sell has been looked over by our own mechanics and comes with its full history: owners, repairs, mileage. You can try it on the road, show it to a mechanic of your own and take your time. We help with registration and insurance, and we take your car in part payment.',
      'Каждый автомобиль проверен нашими механиками и продаётся с полной историей: владельцы, ремонты, пробег. Можно проехать за рулём, показать машину своему мастеру и не спешить. Поможем с учётом и страховкой, примем ваш автомобиль в зачёт.',
      'Յուրաքանչյուր մեքենա ստուգել են մեր վարպետները, և այն վաճառվում է ամբողջական պատմությամբ՝ սեփականատերեր, վերանորոգումներ, վազք։ Կարող եք փորձարկել այն, ցույց տալ ձեր վարպետին և չշտապել։ Կօգնենք հաշվառման և ապահովագրության հարցում, կընդունենք ձեր մեքենան որպես վճարի մաս։',
    ],
    news: [
      'Winter tires are on us until the end of the month: buy any car from our yard, and we fit them the same day.',
      'До конца месяца зимние шины в подарок: купите любую машину с нашей площадки, и мы установим их в тот же день.',
      'Մինչև ամսվա վերջ ձմեռային անվադողերը նվեր են. գնեք ցանկացած մեքենա, և մենք կտեղադրենք դրանք նույն օրը։',
    ],
  },
  9: { isGrid: true },
  11: {
    banner: 'room/11',
    address: ['5 Abovyan Street, Yerevan', 'Ереван, улица Абовяна, 5', 'Երևան, Աբովյան փողոց 5'],
    hours: Array<Hours>(7).fill(['10:00', '18:00']),
  },
  12: {
    isGrid: true,
    description: [
      'New phones with a one-year guarantee.',
      'Новые телефоны с гарантией на год.',
      'Նոր հեռախոսներ՝ մեկ տարվա երաշխիքով։',
    ],
  },
  16: { hasOpenEnd: true },
};

/*
 * Writes reviews for the people who have a rating, so that the stars add up to the rating and
 * count on their profile. `createRatings` settles the stars first, and `createReviews` then adds
 * an author, text, outcome and time to each. Both draw from generators seeded by the person's id.
 */
import type { Texts } from '../common/call';
import { seeded } from '../common/random';
import type { Person, Review } from '../common/state';
import { DAY } from '../common/time';

/**
 * The position matters: reviews store it as `outcome`, with 0 for a deal and 1 or 2 for a failed
 * one.
 */
export const outcomes = [
  ['The deal went through', 'Сделка состоялась', 'Գործարքը կայացավ'],
  ['We did not agree', 'Не договорились', 'Չպայմանավորվեցինք'],
  ['Did not come', 'Не пришёл на встречу', 'Չեկավ հանդիպմանը'],
] satisfies Texts[];

/**
 * Picked without regard to the rating, so praise can stand beside two stars.
 */
const texts: Texts[] = [
  [
    'Everything was as described. Answered fast and was on time.',
    'Всё как в описании. Быстро отвечает, пришёл вовремя.',
    'Ամեն ինչ նկարագրությանը համապատասխան էր։ Արագ պատասխանեց և ժամանակին եկավ։',
  ],
  ['Friendly, and open to bargaining.', 'Приятный человек, уступил в цене.', 'Հաճելի մարդ է, գինն էլ իջեցրեց։'],
  [
    'I had to wait for half an hour, but the phone is fine, with its box and all papers. The battery is at 91%, as he had said, and he let me try everything at home before I paid.',
    'Пришлось подождать полчаса, но телефон в порядке, с коробкой и документами. Батарея 91%, как и обещал, и всё можно было проверить дома до оплаты.',
    'Ստիպված էի կես ժամ սպասել, բայց հեռախոսը լավն է՝ տուփով և բոլոր փաստաթղթերով։ Մարտկոցը 91% է, ինչպես ասել էր, և թույլ տվեց ամեն ինչ ստուգել տանը՝ մինչև վճարելը։',
  ],
  ['Thank you!', 'Спасибо!', 'Շնորհակալություն'],
  ['The photos were older than the car.', 'Фото были старше машины.', 'Լուսանկարները մեքենայից հին էին։'],
];

const answers: Texts[] = [
  ['Thank you, come again!', 'Спасибо, приходите ещё!', 'Շնորհակալություն, սպասում ենք կրկին։'],
  [
    'Sorry for the wait, the road was closed that day.',
    'Извините за ожидание, дорога была закрыта.',
    'Ներեցեք սպասեցնելու համար, ճանապարհը փակ էր։',
  ],
];

/** One rating for each of the person's reviews. They vary, but their average is the person's rating. */
function createRatings({ id, rating = 0, reviews }: Person) {
  const total = Math.round(rating * reviews);
  // Spreads the total as evenly as whole stars allow: 4.5 from 6 reviews is 27, giving 4, 4, 4, 5,
  // 5, 5. Without a rating the list is empty.
  const ratings = Array.from({ length: rating ? reviews : 0 }, (_, i) => Math.floor((total + i) / reviews));
  const random = seeded(id);
  ratings.forEach((_, i) => {
    const other = random.between(0, ratings.length - 1);
    // Keeps the result in range: nobody gives a star below 3 or receives one at 5. As one star
    // moves from one review to another, the sum stays the same.
    if (other === i || ratings[i] < 3 || ratings[other] > 4) return;
    ratings[i] -= 1;
    ratings[other] += 1;
  });
  return ratings;
}

/** The newest come first. */
export const createReviews = (people: readonly Person[]): Review[] =>
  people
    .flatMap((person) => {
      // Separate from the generator in `createRatings`, so the number of draws there has no effect
      // here.
      const random = seeded(person.id + 3);
      const others = people.filter(({ id }) => id !== person.id);
      return createRatings(person).map((rating, i): Review => {
        // Nine days apart and at least three days old, so a reply one day later is still in the
        // past.
        const time = Math.floor(Date.now() / 1000) - DAY * (3 + i * 9 + (person.id % 9));
        // Ids stay unique as long as a person has no more than 1000 reviews. The two newest are
        // marked new and never have a reply.
        return {
          id: person.id * 1000 + i,
          authorId: random.pick(others).id,
          userId: person.id,
          rating,
          outcome: rating > 2 ? 0 : random.between(1, 2),
          text: random.pick(texts),
          time,
          ...(i > 1 && random.chance(0.4) && { reply: { text: random.pick(answers), time: time + DAY } }),
          isNew: i < 2,
          isHidden: i === 4 && rating < 5,
        };
      });
    })
    .sort((a, b) => b.time - a.time);

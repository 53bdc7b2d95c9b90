/*
 * Publishes reviews between people, lists them for the reader, the reviewed person and the author,
 * and suggests whom to review next. All methods work on the one array `state.reviews`:
 * `sendReview` puts new reviews at its front, and `received` and `left` filter it by the caller's
 * role. `describe` turns a review into a row, and `page` cuts the rows into pages. A new review is
 * marked `isNew`, which `getReviewCounters` counts until `getReceivedReviews` clears it. A reply
 * is stored on the review itself, so each review has at most one.
 */
import { type Call, page, type Service, text, type Texts } from '../common/call';
import type { Review } from '../common/state';
import { now } from '../common/time';
import { day } from '../common/written';
import { findPerson } from '../people/findPerson';
import { me, signedOut } from '../people/me';
import { notify } from '../people/notify';
import { averageOf, publicReviewsOf, sellerOf } from '../people/userCard';
import { outcomes } from '../seed/reviews';

const texts = {
  nobody: ['This user is no longer here.', 'Этого пользователя больше нет.', 'Այս օգտատերն այլևս չկա։'],
  gone: ['This review is no longer here.', 'Этого отзыва больше нет.', 'Այս կարծիքն այլևս չկա։'],
  none: ['There are no reviews yet.', 'Отзывов пока нет.', 'Կարծիքներ դեռ չկան։'],
  noOne: ['There is nobody to review.', 'Пока некого оценивать.', 'Գնահատելու մարդ դեռ չկա։'],
  hidden: [
    'This review is hidden: it breaks our rules.',
    'Отзыв скрыт: он нарушает правила.',
    'Կարծիքը թաքցված է՝ կանոնների խախտում։',
  ],
  noPhone: [
    'To leave a review, confirm a phone number of yours first.',
    'Чтобы оставить отзыв, сначала подтвердите свой номер телефона.',
    'Կարծիք թողնելու համար նախ հաստատեք Ձեր հեռախոսահամարը։',
  ],
  oneself: ['You can’t review yourself.', 'Нельзя оценить самого себя.', 'Դուք չեք կարող գնահատել ինքներդ Ձեզ։'],
  rating: ['Rating', 'Оценка', 'Գնահատական'],
  outcome: ['What came of it', 'Чем закончилось', 'Ինչպես ավարտվեց'],
  review: ['Your review', 'Ваш отзыв', 'Ձեր կարծիքը'],
  reply: ['Your reply', 'Ваш ответ', 'Ձեր պատասխանը'],
  chooseRating: ['Choose from one to five stars.', 'Выберите от одной до пяти звёзд.', 'Ընտրեք մեկից հինգ աստղ։'],
  write: ['Please write a few words.', 'Напишите несколько слов.', 'Գրեք մի քանի բառ։'],
  thanks: [
    'Thank you! Your review has been published.',
    'Спасибо! Ваш отзыв опубликован.',
    'Շնորհակալություն։ Ձեր կարծիքը հրապարակված է։',
  ],
  answered: ['Your reply has been published.', 'Ваш ответ опубликован.', 'Ձեր պատասխանը հրապարակված է։'],
  replyInfo: [
    'Everybody who reads the review sees your reply.',
    'Ваш ответ увидят все, кто читает отзыв.',
    'Ձեր պատասխանը կտեսնեն բոլորը, ովքեր կարդում են կարծիքը։',
  ],
} satisfies Record<string, Texts>;

const PAGE_SIZE = 10;

/** A review as lists show it, with the card of its author or of the reviewed person. */
function describe(call: Call, review: Review, head: 'authorId' | 'userId') {
  const { id, rating, outcome, text: body, time, reply, isHidden } = review;
  const person = call.state.accounts.get(review[head]);
  // The card is spread first, so the review's own fields win over card fields of the same name; if
  // the account isn't found, the row simply has no card. The outcome is compared with undefined
  // because 0 is a valid index into `outcomes`.
  return {
    ...(person && sellerOf(call, person)),
    id,
    rating,
    result: outcome === undefined ? '' : call.say(outcomes[outcome]),
    body: call.say(body),
    date: day(call, time),
    reply_body: reply ? call.say(reply.text) : '',
    reply_time: reply ? day(call, reply.time) : '',
    status: isHidden ? 1 : 0,
    message: isHidden ? call.say(texts.hidden) : '',
  };
}

/**
 * The key is the name of the form field, so the message can be shown next to that field.
 */
const errorIn = ({ say }: Call, name: string, label: Texts, message: Texts) => ({
  errors: { [name]: { label: say(label), message: say(message) } },
});

/**
 * A missing field becomes an empty text, and so does one of spaces only, which lets callers test
 * for both with `!`.
 */
const field = ({ body }: Call, name: string) => String(body[name] ?? '').trim();

const received = ({ state, userId }: Call) => state.reviews.filter((review) => review.userId === userId);
const left = ({ state, userId }: Call) => state.reviews.filter(({ authorId }) => authorId === userId);

/** People to review: those with messages since the caller's last review of them, the latest first. */
function suggested(call: Call) {
  const { state, userId = 0 } = call;
  // A conversation without messages counts as time 0, so it sorts last and any review of that
  // person removes it. `between` holds both people, and the last step takes the one who isn't the
  // caller: for [7, 3] and the caller 7 that is 3.
  const ids = state.conversations
    .filter(({ between }) => between.includes(userId))
    .map(({ between, messages }) => ({ between, lastTime: messages.at(-1)?.time ?? 0 }))
    .filter(
      ({ between, lastTime }) =>
        !left(call).some((review) => between.includes(review.userId) && review.time >= lastTime),
    )
    .sort((a, b) => b.lastTime - a.lastTime)
    .map(({ between }) => between[between[0] === userId ? 1 : 0]);
  // A Set keeps the first of equal ids, so someone with several conversations stays at the place
  // of the latest one. People whom `findPerson` doesn't return are dropped.
  return [...new Set(ids)].flatMap((id) => findPerson(call, id) ?? []);
}

/** The part of the service User that is about reviews. */
export const Reviews: Service = {
  getReviews(call) {
    const person = findPerson(call, text(call, 'id'));
    if (!person) return { list: [], isLastPage: 1, message: call.say(texts.nobody) };
    // The rating, the breakdown and the list all come from these reviews, so they agree with each
    // other.
    const reviews = publicReviewsOf(call, person);
    // Called only when there are reviews, so it doesn't divide by zero. Each share is rounded by
    // itself, so the sum may differ from 100: three reviews with 5, 4 and 1 stars give 33 each, 99
    // in all.
    const share = (stars: number) =>
      Math.round((reviews.filter(({ rating }) => rating === stars).length / reviews.length) * 100);
    return {
      user: sellerOf(call, person),
      ...(reviews.length
        ? {
            rating: averageOf(reviews),
            mode: 'percent',
            breakdown: Object.fromEntries([1, 2, 3, 4, 5].map((stars) => [stars, share(stars)])),
          }
        : { message: call.say(texts.none) }),
      ...page(
        call,
        reviews.map((review) => describe(call, review, 'authorId')),
        PAGE_SIZE,
      ),
    };
  },

  // Only counts and changes nothing, so it can be called often without marking reviews as seen.
  getReviewCounters: (call) => ({
    sugg: suggested(call).length,
    rec_new: received(call).filter(({ isNew }) => isNew).length,
    left: left(call).length,
  }),

  getReviewSuggestions(call) {
    if (!me(call)) return { logout: 1 };
    const list = suggested(call).map((person) => sellerOf(call, person));
    return { list, message: list.length ? '' : call.say(texts.noOne) };
  },

  getReceivedReviews(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    const reviews = received(call);
    const rows = reviews.map((review) => describe(call, review, 'authorId'));
    // Clears the mark on all received reviews, also those on other pages than the one returned, so
    // `rec_new` is 0 after the list has been opened once.
    for (const review of reviews) review.isNew = false;
    const message = rows.length ? '' : call.say(texts.none);
    return { ...page(call, rows, PAGE_SIZE), user: sellerOf(call, account), message };
  },

  getLeftReviews(call) {
    if (!me(call)) return { logout: 1 };
    return page(
      call,
      left(call).map((review) => describe(call, review, 'userId')),
      PAGE_SIZE,
    );
  },

  getReviewForm(call) {
    const { say } = call;
    const account = me(call);
    const person = findPerson(call, text(call, 'id'));
    if (!account) return { logout: 1 };
    if (!person) return { message: say(texts.nobody) };
    if (!account.contacts.some(({ type }) => type === 0)) return { errorMessage: say(texts.noPhone) };
    // The dropdown maps each label to its index in `outcomes`. The same index comes back to
    // `sendReview`, is stored, and is turned into words again by `describe`, so reordering
    // `outcomes` would change the meaning of stored reviews.
    return {
      0: {
        rating: { name: 'rating', type: 'star_rating', label: say(texts.rating) },
        outcome: {
          name: 'outcome',
          type: 'dropdown',
          label: say(texts.outcome),
          data: Object.fromEntries(outcomes.map((outcome, i) => [say(outcome), i])),
        },
        review: { name: 'review', type: 'textarea', label: say(texts.review) },
      },
    };
  },

  sendReview(call) {
    const account = me(call);
    const person = findPerson(call, text(call, 'id'));
    if (!account) return { error_msg: call.say(signedOut) };
    if (!person) return { error_msg: call.say(texts.nobody) };
    if (person.id === account.id) return { error_msg: call.say(texts.oneself) };
    const rating = Number(field(call, 'rating'));
    const body = field(call, 'review');
    // Kept as text here, since a choice left open ('') and the first outcome ('0') would both
    // become 0 as numbers. Below, '' is turned into NaN, which finds no outcome and stores
    // undefined, while '0' stores 0. An index past the end, too, stores undefined.
    const outcome = field(call, 'outcome');
    // Comparing with the list also refuses 2.5, NaN from other text, and the 0 that an empty field
    // becomes.
    if (![1, 2, 3, 4, 5].includes(rating)) return errorIn(call, 'rating', texts.rating, texts.chooseRating);
    if (!body) return errorIn(call, 'review', texts.review, texts.write);
    // Added at the front, so the lists that filter this array show the newest first. The id is one
    // above the highest in use, and 1 for the very first review.
    call.state.reviews.unshift({
      id: Math.max(0, ...call.state.reviews.map(({ id }) => id)) + 1,
      authorId: account.id,
      userId: person.id,
      rating,
      outcome: outcomes[Number(outcome || NaN)] ? Number(outcome) : undefined,
      text: body,
      time: now(),
      isNew: true,
    });
    notify(person, 'myreviews');
    return { message: call.say(texts.thanks) };
  },

  getReviewReplyForm(call) {
    const { say } = call;
    // Searches only the reviews the caller has received, so nobody can open the reply form for a
    // review of somebody else. A reply already given fills the field, ready to be edited.
    const review = received(call).find(({ id }) => id === Number(text(call, 'id')));
    if (!review) return { errorMessage: say(texts.gone) };
    return {
      info: say(texts.replyInfo),
      form: [
        {
          reply: {
            name: 'reply',
            type: 'textarea',
            label: say(texts.reply),
            value: say(review.reply?.text ?? ''),
          },
        },
      ],
    };
  },

  sendReviewReply(call) {
    // The same restricted search as for the form: an id of a review about another person gives the
    // same answer as an id that doesn't exist.
    const review = received(call).find(({ id }) => id === Number(text(call, 'id')));
    if (!review) return { error_msg: call.say(texts.gone) };
    const reply = field(call, 'reply');
    if (!reply) return errorIn(call, 'reply', texts.reply, texts.write);
    // The author is told of the first reply only, not of later edits. This has to come before the
    // next line, which sets `review.reply` and would make the test fail each time.
    if (!review.reply) notify(call.state.accounts.get(review.authorId), 'myleftreviews');
    review.reply = { text: reply, time: now() };
    return { message: call.say(texts.answered) };
  },
};

import type { Call } from '../common/call';
import type { Account, Review, State } from '../common/state';
import { photo } from '../common/written';

/** The picture of an account, or a placeholder, as many screens need one. */
export const pictureOf = (call: Call, { avatar, accountType }: Account) =>
  photo(call, avatar || (accountType === 2 ? 'shop/0' : 'figure/0'));

export const followersOf = (call: Call, { id, followers }: Account) => followers + countHearts(call, 'users', id);

export const businessesIn = ({ accounts }: State) =>
  [...accounts.values()].filter(({ accountType, isDeleted }) => accountType === 2 && !isDeleted);

/** Companies are verified by their documents, all others by their identity. */
export const hasVerifiedSign = ({ accountType, companyState, isVerified }: Account) =>
  accountType === 2 ? companyState === 'Approved' : isVerified;

export const publicReviewsOf = ({ state }: Call, { id }: Account) =>
  state.reviews.filter(({ userId, isHidden }) => userId === id && !isHidden);

/** Rounded to one decimal; undefined without reviews. */
export const averageOf = (reviews: Review[]) =>
  reviews.length
    ? Math.round((reviews.reduce((sum, { rating }) => sum + rating, 0) / reviews.length) * 10) / 10
    : undefined;

const canBeCalled = ({ takesCalls, contacts }: Account) => takesCalls && contacts.some(({ isOnAds }) => isOnAds);

/** A person as cards and reviews show them. */
export function userCard(call: Call, person: Account) {
  const reviews = publicReviewsOf(call, person);
  const isBusiness = person.accountType === 2;
  return {
    id: person.id,
    name: call.say(person.name),
    title: call.say(person.name),
    avatar: pictureOf(call, person),
    thumb: pictureOf(call, person),
    /** 1 is a logo. */
    avatar_type: isBusiness ? 1 : 0,
    account_type: person.accountType,
    isBusinessUser: isBusiness,
    isVerified: !isBusiness && hasVerifiedSign(person),
    business_verified: isBusiness && hasVerifiedSign(person),
    rating: averageOf(reviews),
    review_count: reviews.length,
    // Levels 1 to 3 recommend calling, so they are only sent if that is possible.
    responseLevel: canBeCalled(person) || person.responseLevel > 3 ? person.responseLevel : 0,
    // The same fields under the names that an ad's page uses.
    avatartype: isBusiness ? 1 : 0,
    rating_count: reviews.length,
    since: call.say([
      `Member since ${person.since}`,
      `На сайте с ${person.since} года`,
      `Գրանցված է ${person.since}-ից`,
    ]),
    short_desc: call.say(person.about ?? ''),
  };
}

/** A `userCard`, and how the person's identity was confirmed. */
export function sellerOf(call: Call, seller: Account) {
  const isPersonal = seller.accountType !== 2;
  return {
    ...userCard(call, seller),
    verification_status:
      isPersonal && seller.isVerified
        ? {
            label: call.say(['Verified with imID', 'Подтверждён через imID', 'Հաստատված է imID-ով']),
            imid_verification_status: {
              description: call.say([
                'This person has confirmed their identity with a document.',
                'Этот человек подтвердил личность документом.',
                'Այս մարդը հաստատել է իր ինքնությունը փաստաթղթով։',
              ]),
            },
          }
        : [],
  };
}

const heartsOf = ({ state }: Call, kind: 'ads' | 'users', id: number) =>
  [...state.accounts.values()].flatMap(({ saved }) => saved[kind].filter((row) => row.id === String(id)));

/** How many people have saved an ad or a seller. */
export const countHearts = (...what: Parameters<typeof heartsOf>) => heartsOf(...what).length;

/** When an ad or a seller was last saved, in Unix seconds; 0 if never. */
export const lastHeart = (...what: Parameters<typeof heartsOf>) =>
  Math.max(0, ...heartsOf(...what).map(({ since }) => since));

import type { Call } from '../common/call';
import type { Account, Review, State } from '../common/state';
import { photo } from '../common/written';

/** Where somebody has none, a drawn one stands in for it: many places need one. */
export const pictureOf = (call: Call, { avatar, accountType }: Account) =>
  photo(call, avatar || (accountType === 2 ? 'shop/0' : 'figure/0'));

export const followersOf = (call: Call, { id, followers }: Account) => followers + countHearts(call, 'users', id);

export const businessesIn = ({ accounts }: State) =>
  [...accounts.values()].filter(({ accountType, isDeleted }) => accountType === 2 && !isDeleted);

/** A company gets its sign for its papers, everybody else for their identity. */
export const hasVerifiedSign = ({ accountType, companyState, isVerified }: Account) =>
  accountType === 2 ? companyState === 'Approved' : isVerified;

export const publicReviewsOf = ({ state }: Call, { id }: Account) =>
  state.reviews.filter(({ userId, isHidden }) => userId === id && !isHidden);

/** With one digit behind the point; nothing before the first review. */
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
    // The first three advise people to call instead.
    responseLevel: canBeCalled(person) || person.responseLevel > 3 ? person.responseLevel : 0,
    // The same in the words of an ad's page.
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

/** The same with how their identity was confirmed, as pages have it. */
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

/** When somebody last did, in Unix seconds. */
export const lastHeart = (...what: Parameters<typeof heartsOf>) =>
  Math.max(0, ...heartsOf(...what).map(({ since }) => since));

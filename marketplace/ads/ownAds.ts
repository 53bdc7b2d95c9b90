/*
 * Turns the caller's own ads into the lists, counts and cards of My ads. Ads on sale are in
 * `state.ads`, the others in `state.ownAds`, and `'list' in ad` tells the two kinds apart
 * throughout. `ownAdsIn` and `findOwnAd` pick the ads by seller and state; `ownAdCard` then joins
 * the general card of an ad with its visits, term, notes and the outcome of its last edit. The
 * helpers in between return undefined or false where there is nothing to say.
 */
import { categoryById } from '../catalogue/categories';
import type { Call, Texts } from '../common/call';
import type { Ad, OwnAd } from '../common/state';
import { day } from '../common/written';
import { countHearts } from '../people/userCard';
import { draftEnds, termOf, timeLeft } from './adTerm';
import { adCard } from './cards';
import { describePromotions, hasPaidServices } from './promotion';
import { sum, visitsOf } from './visits';

/** The lists of My ads, with the app's numbers for them. */
export const lists = { active: 0, draft: 1, inactive: 2, pending: 3, rejected: 4 } as const;
/**
 * Taken from the keys of `lists`, so a list added there also extends this type and the result of
 * `countOwnAds`.
 */
export type ListName = keyof typeof lists;

/** In seconds: how long a moderator takes. */
export const CHECK = 120;

/**
 * Each text is in English, Russian and Armenian, in that order. `checking` ends in a space because
 * a link follows it directly; for `noPrice` the space is added at the alert, since that text also
 * stands alone as a reason.
 */
const texts = {
  term: ['Term', 'Срок', 'Ժամկետ'],
  draftGoes: ['Will be deleted on', 'Будет удалён', 'Կջնջվի'],
  note: [
    'Things for pets belong in another category.',
    'Товары для животных размещаются в другом разделе.',
    'Կենդանիների իրերը տեղադրվում են այլ բաժնում։',
  ],
  fix: ['Correct the ad', 'Исправить объявление', 'Ուղղել հայտարարությունը'],
  paidServices: [
    'This ad has paid services. They end with it.',
    'У объявления есть платные услуги. Они закончатся вместе с ним.',
    'Հայտարարությունն ունի վճարովի ծառայություններ։ Դրանք կավարտվեն նրա հետ։',
  ],
  checking: ['We are checking your changes. ', 'Мы проверяем изменения. ', 'Մենք ստուգում ենք փոփոխությունները։ '],
  seeChanges: ['See them', 'Посмотреть', 'Տեսնել'],
  accepted: ['Your changes are online.', 'Изменения опубликованы.', 'Փոփոխությունները հրապարակված են։'],
  noPrice: [
    'The price in the text is not the one above.',
    'Цена в тексте отличается от указанной.',
    'Տեքստի գինը տարբերվում է նշվածից։',
  ],
  foreignPhotos: [
    'Some photos show the logo of another site.',
    'На фото есть логотип другого сайта.',
    'Որոշ լուսանկարներում այլ կայքի լոգո կա։',
  ],
} satisfies Record<string, Texts>;

/** Why the changes to an ad are rejected. */
const editFaults = [texts.noPrice, texts.foreignPhotos];

/** The caller's ads in one of these lists. */
export function ownAdsIn({ state, userId }: Call, name: ListName): (Ad | OwnAd)[] {
  // Active ads have no `list`. They come from `state.ads`, where a falsy status sets them apart
  // from deleted ones, which stay there with status 9. The other names compare `list` with its
  // number, which leaves out entries marked 'copy'.
  const ads =
    name === 'active'
      ? [...state.ads.values()].filter(({ status }) => !status)
      : [...state.ownAds.values()].filter(({ list }) => list === lists[name]);
  return ads.filter(({ sellerId }) => sellerId === userId);
}

/**
 * Runs `ownAdsIn` once for each name, so a list without ads is still present, with 0.
 */
export const countOwnAds = (call: Call) =>
  Object.fromEntries(Object.keys(lists).map((name) => [name, ownAdsIn(call, name as ListName).length]));

/** An ad of the caller, from any of these lists. */
export function findOwnAd({ state, userId }: Call, id: number): Ad | OwnAd | undefined {
  const ad = state.ads.get(id) ?? state.ownAds.get(id);
  // A copy belongs to none of the lists, so its id must not be found here either.
  const isCopy = !!ad && 'list' in ad && ad.list === 'copy';
  // Another seller's ad, a deleted one and a copy give undefined just as an unknown id does, so
  // callers can't tell these cases apart.
  return ad && ad.sellerId === userId && !ad.status && !isCopy ? ad : undefined;
}

function describeEdit({ say }: Call, ad: Ad | OwnAd) {
  const { edit } = ad;
  if (!edit) return undefined;
  const link = { type: 'link', text: say(texts.seeChanges) };
  // An edit with `checkedBy` has no outcome to show yet, so this case returns before `result` is
  // read.
  if ('checkedBy' in edit)
    return { type: 'alert', status: 0, texts: [{ type: 'text', text: say(texts.checking) }, link] };
  const { result } = edit;
  if (result === 'alert') {
    return { type: result, status: 1, closable: 1, texts: [{ type: 'text', text: `${say(texts.noPrice)} ` }, link] };
  }
  if (result === 'success') {
    // No notice: it would say that the changes are online, but this ad isn't.
    if ('list' in ad) return undefined;
    return { type: result, status: 1, closable: 1, texts: [{ type: 'text', text: say(texts.accepted) }] };
  }
  // What is left is a rejection. It lists both faults, whatever the edit was, below one parent
  // entry.
  const reasons = editFaults.map((text) => ({ type: 'child', message: say(text) }));
  return { type: result, status: 2, rejections: [{ type: 'parent', message: '' }, ...reasons] };
}

function describeSuggestion({ say }: Call, ad: Ad | OwnAd) {
  // No category has the id 0, so an ad without a suggestion finds nothing. The result is then
  // false or undefined, and spreading either into the card adds no fields.
  const suggested = 'list' in ad && categoryById.get(ad.suggestedCategoryId ?? 0);
  return (
    suggested && {
      suggested_category_id: suggested.id,
      suggested_category_parent_id: suggested.parent,
      category_change_note: say([
        `This belongs to “${suggested.title[0]}”.`,
        `Это относится к разделу «${suggested.title[1]}».`,
        `Սա պատկանում է «${suggested.title[2]}» բաժնին։`,
      ]),
    }
  );
}

/** Why the moderator has rejected an ad, or its edited version. */
function findNote({ say }: Call, ad: Ad | OwnAd) {
  if ('list' in ad && ad.list === lists.rejected) return say(texts.note);
  // Reached only if the ad itself isn't in the rejected list, whose fixed note comes first. Both
  // faults are joined with a blank line between them.
  return ad.edit && 'result' in ad.edit && ad.edit.result === 'reject' ? editFaults.map(say).join('\n\n') : undefined;
}

/** An ad's views, calls and saves. */
function countVisits(call: Call, ad: Ad) {
  const [views, requests, hearts] = (['views', 'calls', 'hearts'] as const).map((what) =>
    sum(visitsOf(call, what, ad)),
  );
  // With 90 views and 3 calls, `conversion` is "3.3%". Without calls it is the number 0, which
  // also avoids dividing 0 by 0 for an ad that nobody has opened.
  return {
    num_viewed: views,
    stats: views ? 1 : 0,
    contact_requests: requests,
    conversion: requests ? `${((requests / views) * 100).toFixed(1)}%` : 0,
    added_to_favorites: hearts + countHearts(call, 'ads', ad.id),
  };
}

/** An ad as the lists of My ads show it. */
export function ownAdCard(call: Call, ad: Ad | OwnAd) {
  const { say } = call;
  const list = 'list' in ad ? ad.list : lists.active;
  const { ends, isExpired, isExpiring, isRenewed, canRepublish } = termOf(ad);
  // Cards of drafts, pending and rejected ads go without visits and term.
  const isSold = list === lists.active || list === lists.inactive;

  // The order of the spreads matters: a later field replaces one of the same name from `adCard` or
  // `describePromotions`. A false condition spreads to nothing, so its fields are missing rather
  // than blank.
  return {
    ...adCard(call, ad),
    ...describePromotions(ad),
    ...(isSold && {
      ...countVisits(call, ad),
      valid_until: say(texts.term),
      valid: timeLeft(call, ad),
      is_expired: isExpired ? 1 : 0,
      is_expiring: isExpiring ? 1 : 0,
      expired_date: day(call, ends),
      can_renew: isRenewed ? 0 : 1,
      can_republish: canRepublish ? 1 : 0,
    }),
    ...(list === lists.draft && { expired: `${say(texts.draftGoes)} ${day(call, draftEnds(ad))}` }),
    ...(list === lists.rejected && { can_fix: 1, fix_button_title: say(texts.fix) }),
    note: findNote(call, ad),
    can_edit: 1,
    delete_prompt_message: hasPaidServices(ad) ? say(texts.paidServices) : '',
    edited_post: describeEdit(call, ad),
    ...describeSuggestion(call, ad),
  };
}

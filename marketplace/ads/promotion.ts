import { CardHighlightEnum } from '../../src/common/enums';
import { labels, promotionNames } from '../catalogue/promotion';
import type { Ad, PromotionName, ServiceName } from '../common/state';
import { DAY_IN_MS } from '../common/time';

/** A promotion of an ad, unless it has ended. */
export function findPromotion({ promotions = {} }: Ad, name: ServiceName) {
  const promotion = promotions[name];
  return promotion && promotion.expires > Date.now() ? promotion : undefined;
}

export const hasPaidServices = (ad: Ad) => promotionNames.some((name) => findPromotion(ad, name));

const paidSince = (ad: Ad, name: PromotionName) => {
  const { expires = 0, days = 0 } = findPromotion(ad, name) ?? {};
  return expires - days * DAY_IN_MS;
};

/** The ads for which this promotion is active, the latest paid first. */
export const withPromotion = (ads: Ad[], name: PromotionName) =>
  ads.filter((ad) => findPromotion(ad, name)).sort((a, b) => paidSince(b, name) - paidSince(a, name));

/** Blue for the free highlight, which wins over the yellow of `top` and `homepage`. */
export function highlightOf(ad: Ad) {
  if (findPromotion(ad, 'highlight')) return CardHighlightEnum.Bonus;
  const isYellow = findPromotion(ad, 'top') ?? findPromotion(ad, 'homepage');
  return isYellow ? CardHighlightEnum.Premium : CardHighlightEnum.None;
}

export const findLabel = (ad: Ad) => {
  const labelId = findPromotion(ad, 'label')?.labelId;
  return labels.find(({ id }) => id === labelId);
};

const flag = (value: unknown) => (value ? 1 : 0);

/** The paid services of an ad, for its page and for My ads. */
export function describePromotions(ad: Ad) {
  const [top, homepage, label] = (['top', 'homepage', 'label'] as const).map((name) => flag(findPromotion(ad, name)));
  return {
    has_photo: String(flag(ad.photos.length)),
    top,
    homepage,
    urgent: label,
    isTop: top,
    isFeatured: homepage,
    isUrgent: label,
    can_add_top: 1 - top,
    can_add_home: 1 - homepage,
    can_add_label: 1 - label,
  };
}

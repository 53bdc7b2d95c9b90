import type { Ad } from './seed/ads';
import { labels, type PromotionName } from './seed/promotion';

/** What an ad has now, unless it has ended. */
export function findPromotion({ promotions = {} }: Ad, name: PromotionName) {
  const promotion = promotions[name];
  return promotion && promotion.expires > Date.now() ? promotion : undefined;
}

export const findLabel = (ad: Ad) => {
  const labelId = findPromotion(ad, 'label')?.labelId;
  return labels.find(({ id }) => id === labelId);
};

const flag = (value: unknown) => (value ? 1 : 0);

/** What an ad's page and its owner's lists tell of its paid services. */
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

import type { ServiceOffer } from '@/api/endpoints/FullPaymentInfo';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { PostLabelData } from '@/api/endpoints/PostLabelData';
import { PromotionType } from '@/common/enums';
import { readPrice } from '@/common/money';

type Flag = boolean | number | string | null;

/** An ad from its own page, or from the list of own ads. */
export type PromotedAd = Pick<ItemCardData, 'id' | 'thumb' | 'title' | 'price'> & {
  can_add_top?: Flag;
  can_add_home?: Flag;
  can_add_label?: Flag;
  has_photo?: Flag;
  homepage?: Flag;
  urgent?: Flag;
};

/** A notification may name a service that this version doesn't know; then it is `TOP`. */
export const findService = (name?: string): PromotionType =>
  Object.values(PromotionType).find((service) => service === name) ?? PromotionType.TOP;

export const canAdd = (ad: PromotedAd, service: PromotionType) =>
  !!{ top: ad.can_add_top, homepage: ad.can_add_home, label: ad.can_add_label }[service];

/** The homepage only shows ads with a photo. */
export const lacksPhoto = (ad: PromotedAd, service: PromotionType) =>
  service === PromotionType.HOMEPAGE && ad.has_photo === '0';

export const isRunning = (ad: PromotedAd, service: PromotionType, offer?: ServiceOffer, labelId?: string) =>
  service === PromotionType.LABEL ? !!ad.urgent || !!labelId : !!offer?.valid_until;

/** The prices of a service; each label has its own. */
export function getPrices(offer: ServiceOffer | undefined, labelId: string | undefined, durationIndex: number) {
  const { data = {}, price = {} } = (labelId ? offer?.labels?.[labelId] : offer)?.duration ?? {};
  const durations = Object.keys(data);
  const duration = data[durations[durationIndex]];
  return { durations, duration, price: readPrice(price[duration]) || 0 };
}

/** The fields that a purchase changes in the list of active ads. */
export const getChanges = (service: PromotionType, label?: PostLabelData): Record<string, unknown> =>
  ({
    top: { top: 1, isTop: 1, can_add_top: 0 },
    homepage: { homepage: 1, isFeatured: 1, can_add_home: 0 },
    label: { labels: label ? [label] : [], isUrgent: 1, can_add_label: 0 },
  })[service];

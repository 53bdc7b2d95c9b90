import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { PromotionType } from '@/common/enums';
import type { PostLabelData } from './PostLabelData';

/** What is on sale: the ids of durations by their titles, and their prices in dram by id. */
export type DurationPriceTable = { data?: Record<string, Id>; price?: Record<string, number | string> };

/** One service for an ad. All texts are ready to be shown. */
export type ServiceOffer = {
  /** Only set while the service runs. */
  valid_until?: string;
  /** The duration of the running service. */
  expires?: string;
  duration?: DurationPriceTable;
  /** By id; each has prices of its own. */
  labels?: Record<string, { label?: PostLabelData; duration?: DurationPriceTable }>;
};

export type FullPaymentInfo = Partial<Record<PromotionType, ServiceOffer>>;

const durationShape: Shape<DurationPriceTable> = { data: {}, price: {} };
const offerShape: Shape<ServiceOffer> = {
  duration: durationShape,
  labels: { '*': { label: {}, duration: durationShape } },
};

export const fullPaymentInfoShape: Shape<FullPaymentInfo> = {
  top: offerShape,
  homepage: offerShape,
  label: offerShape,
};

export type PaidItemReply = { message?: { success?: boolean | number; price?: number; message?: string } };

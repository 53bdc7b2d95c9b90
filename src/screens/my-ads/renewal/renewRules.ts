import dayjs from 'dayjs';
import type { ItemRenewForm } from '@/api/endpoints/ItemRenewForm';
import { serverMessage } from '@/api/serverMessage';
import i18n from '@/i18n/i18n';

const DAY = 86_400;

/** Why the server refused a renewal form; undefined if it didn't. */
export const findRefusal = ({ error }: ItemRenewForm) =>
  error ? serverMessage(error) || i18n.t('server_error') : undefined;

/** What a renewal form lets people choose. */
export function readRenewChoices({ formData }: ItemRenewForm = {}) {
  const [{ repeat, renew_count: count } = {}] = Object.values(formData ?? {});
  const repeats = Object.entries(repeat?.data ?? {});
  const counts = Object.keys(count?.data ?? {});
  const hasNoCount = String(count?.data?.[0]) === '0';
  return {
    /** The intervals of automatic renewal; the first is "never". */
    repeatLabels: repeats.map(([label]) => label),
    repeatValues: repeats.map(([, value]) => value),
    countRow: count,
    /** The ad's remaining time is too short for several renewals. */
    hasNoCount,
    /** The fewest and the most renewals, where there is a choice. */
    countRange:
      counts.length && !hasNoCount ? { minValue: Number(counts[0]), maxValue: Number(counts.at(-1)) } : undefined,
    proposedCount: Number(count?.value) ? `${count?.value}` : undefined,
  };
}

export type RenewChoice = {
  form?: ItemRenewForm;
  /** The position of the chosen interval among `repeatValues`; 0 is "never". */
  position: number;
  count?: string;
  /** Whether the account is an individual's as far as the app knows; the server may know better. */
  isForIndividual: boolean;
};

/** Automatic renewal is chosen, but the server takes the account for an individual's, which can't have it. */
export const needsUpgrade = ({ form, position, isForIndividual }: RenewChoice) =>
  !!form?.infoData?.isUserIndividiual && !isForIndividual && position !== 0;

/** The renewal has a price, and the bundle has too few renewals left. */
function isBundleShort({ form, count }: RenewChoice) {
  const { price, bundle } = form?.infoData ?? {};
  return !!price && (Number(bundle?.available) === 0 || Number(bundle?.available) < Number(count));
}

export function canRenew(choice: RenewChoice, isBundleSelected: boolean) {
  const isCountMissing =
    !!readRenewChoices(choice.form).countRange && !choice.form?.infoData?.isRenewed && !choice.count;
  return !isCountMissing && !(isBundleSelected && isBundleShort(choice)) && !needsUpgrade(choice);
}

/** Whether the sheet shows price and dates: not for a renewed ad that ends soon, with no renewals ahead. */
export function hasTerms(choice: RenewChoice) {
  const info = choice.form?.infoData ?? {};
  const isEnding =
    !!info.republishText &&
    Number(info.expirationDate) > Date.now() / 1000 - DAY &&
    !info.paidRenewTexts?.length &&
    info.autorenewDates?.length === 1 &&
    !info.nextRenewTimestamp &&
    !!info.isRenewed;
  return !needsUpgrade(choice) && !isEnding && !!info.bundle;
}

/** The terms of a renewal for the `PurchaseOptionsBlock`. */
export function getTerms(choice: RenewChoice) {
  const { infoData: info = {} } = choice.form ?? {};
  const { autorenewDates: dates, isRenewed, nextRenewTimestamp, republishText } = info;
  const last = dates?.at(-1);
  const isLastHidden = !!nextRenewTimestamp || (!!republishText && dates?.length === 1);
  return {
    price: info.price,
    bundleData: info.bundle,
    noAvailableActiveBundle: isBundleShort(choice),
    renewCount: readRenewChoices(choice.form).countRow,
    selectedRenewalsCount: Number(choice.count) || dates?.length || 1,
    isExpireSoon: republishText,
    isRenewed: !!isRenewed,
    autorenewDates: dates?.map((date, i) => ({
      date: dayjs.unix(date).format('YYYY-MM-DD'),
      isPast: !!isRenewed && i < Number(info.appliedAutorenewsCount),
    })),
    firstRenewal: isRenewed ? dates?.[0] : undefined,
    nextRenewal: nextRenewTimestamp,
    lastRenewal: last && !isLastHidden ? dayjs.unix(last).format('DD.MM.YYYY') : '',
    allowRemindLater: !!info.inPaidRenewPeriod && !choice.count,
    nextFreeRenewDate: info.nextFreeRenewDateString,
  };
}

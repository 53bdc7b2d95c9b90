import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';
import type { BundleData } from '@/api/endpoints/BundleData';
import { myItemsApi } from '@/api/endpoints/myItems';
import { walletApi } from '@/api/endpoints/wallet';
import type { Id } from '@/api/replies';
import { readMoney } from '@/common/money';
import { resetUserData, userLogout } from './userSlice';

/** What a purchase takes something from, how much, and what there was when that was last read. */
export type Payment = { purse: string; price: number; held: number };

type Purchase = Payment & {
  /** What is bought, and for which ad. */
  what: string;
  sentAt: number;
  /** "lost" without an answer, and "over" once people know how it ended. */
  stage: 'sent' | 'lost' | 'over';
  /** The purse has been seen without the price. */
  isPaid: boolean;
};

type PurchasesState = Purchase[];

/** Whoever asks for the same an hour later wants it once more. */
const MEMORY = 3_600_000;

export const WALLET = 'wallet';

/** What a bundle is bought as. */
export const BUNDLE = 'bundle';

type BundleUse = 'renewals' | 'republishes';

/** One use of a bundle. */
export const fromBundle = (use: BundleUse, { available, from, expirationDate }: BundleData = {}): Payment => ({
  purse: `${use} ${from} ${expirationDate}`,
  price: 1,
  held: Number(available),
});

/** The server's copy of an ad, which goes as the ad is posted. */
export const fromCopy = (id: Id): Payment => ({ purse: `copy ${id}`, price: 1, held: 1 });

/** Holds a purse against what it held before. More is a new measure, too, so that a later top-up hides nothing. */
function look(purchases: PurchasesState, { purse, held }: Pick<Payment, 'purse' | 'held'>) {
  for (const purchase of purchases) {
    if (purchase.purse !== purse || Number.isNaN(held)) continue;
    if (purchase.held - held >= purchase.price) purchase.isPaid = true;
    purchase.held = held;
  }
}

const find = (purchases: PurchasesState, what: string) => purchases.find((purchase) => purchase.what === what);

export const wasSentSince = (purchases: PurchasesState, what: string, time: number) =>
  Number(find(purchases, what)?.sentAt) >= time;

/** What republishing an ad is known by. */
export const republishing = (id: Id) => `republishing ${id}`;

/** A bundle whose last use was taken is offered no more. The next one says so, unless it was bought since. */
function lookForSuccessor(purchases: PurchasesState, what: string, { purse, held }: Payment) {
  const purchase = find(purchases, what);
  if (!purchase || purchase.purse === WALLET || purchase.purse === purse) return;
  const hasNext = held > 0 && !wasSentSince(purchases, BUNDLE, purchase.sentAt);
  if (purchase.held === 1 && hasNext) purchase.isPaid = true;
}

const { getActiveItems, getItemRenewForm, getItemRepublishPrice, getPendingItems } = myItemsApi.endpoints;

/**
 * The purchases of this run. The answer to one may be lost after the money was taken: then the next good read of the
 * purse tells, whoever asks for it. Forgotten when the app closes or the session ends.
 */
const purchasesSlice = createSlice({
  name: 'purchases',
  initialState: [] as PurchasesState,
  reducers: {
    /**
     * Other lost purchases from the same purse end here: they would show as paid by now if they had been made, and would
     * take this one's price for theirs.
     */
    purchaseSent: {
      prepare: (purchase: Payment & { what: string }) => ({ payload: { ...purchase, sentAt: Date.now() } }),
      reducer: (purchases, { payload }: PayloadAction<Omit<Purchase, 'stage' | 'isPaid'>>) => {
        const earlier = find(purchases, payload.what);
        // The offer on show may be older than what was read since.
        const held = earlier?.purse === payload.purse ? earlier.held : payload.held;
        const others = purchases.filter(
          ({ what, purse, stage, isPaid }) =>
            what !== payload.what && !(stage === 'lost' && !isPaid && purse === payload.purse),
        );
        return [...others, { ...payload, held, stage: 'sent', isPaid: false }];
      },
    },
    purchaseLost: (purchases, { payload }: PayloadAction<string>) => {
      const purchase = find(purchases, payload);
      if (purchase) purchase.stage = 'lost';
    },
    /** It was answered, or people have learnt that it was made. */
    purchaseEnded: (purchases, { payload }: PayloadAction<string>) => {
      const purchase = find(purchases, payload);
      if (purchase) purchase.stage = 'over';
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(resetUserData, () => [])
      .addCase(userLogout, () => [])
      .addMatcher(walletApi.endpoints.getWalletInfo.matchFulfilled, (purchases, { payload }) =>
        look(purchases, { purse: WALLET, held: readMoney(payload.balance) }),
      )
      .addMatcher(getItemRepublishPrice.matchFulfilled, (purchases, { payload, meta }) => {
        const offered = fromBundle('republishes', payload.bundle_info);
        look(purchases, offered);
        lookForSuccessor(purchases, republishing(meta.arg.originalArgs.id), offered);
      })
      .addMatcher(getItemRenewForm.matchFulfilled, (purchases, { payload }) =>
        look(purchases, fromBundle('renewals', payload.infoData?.bundle)),
      )
      .addMatcher(isAnyOf(getActiveItems.matchFulfilled, getPendingItems.matchFulfilled), (purchases, { payload }) => {
        // A posted ad keeps the id of its copy, which is gone then.
        for (const { id } of payload.list ?? []) look(purchases, { ...fromCopy(id), held: 0 });
      }),
});

export const isUnderWay = (purchases: PurchasesState, what: string) => find(purchases, what)?.stage === 'sent';

/** The purchase, while nobody has learnt how it ended. */
export function findLost(purchases: PurchasesState, what: string) {
  const purchase = find(purchases, what);
  return purchase?.stage === 'lost' && Date.now() - purchase.sentAt < MEMORY ? purchase : undefined;
}

/** Whether its money is gone, though nobody has said so. */
export const isPaid = (purchases: PurchasesState, what: string) => !!find(purchases, what)?.isPaid;

/** Made, while nobody has learnt that. */
export const isMade = (purchases: PurchasesState, what: string) => !!findLost(purchases, what)?.isPaid;

export const { purchaseSent, purchaseLost, purchaseEnded } = purchasesSlice.actions;

export default purchasesSlice.reducer;

import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';
import type { BundleData } from '@/api/endpoints/BundleData';
import { myItemsApi } from '@/api/endpoints/myItems';
import { walletApi } from '@/api/endpoints/wallet';
import type { Id } from '@/api/replies';
import { readMoney } from '@/common/money';
import { resetUserData, userLogout } from './userSlice';

/**
 * `purse` is what pays: the wallet, a bundle, or for a free ad its copy (see `fromCopy`). `balance` is what it held
 * when last loaded.
 */
export type Payment = { purse: string; price: number; balance: number };

type Purchase = Payment & {
  /** What is bought, and for which ad. */
  what: string;
  sentAt: number;
  /** "lost": no answer came; "over": people know how it ended. */
  stage: 'sent' | 'lost' | 'over';
  /** Whether the balance has gone down by the price since the purchase was sent. */
  isPaid: boolean;
};

type PurchasesState = Purchase[];

/** In ms: after an hour, the same purchase counts as a new one. */
const MEMORY = 3_600_000;

export const WALLET = 'wallet';

/** The `what` of buying a bundle. */
export const BUNDLE = 'bundle';

type BundleUse = 'renewals' | 'republishes';

/** One use of a bundle. */
export const fromBundle = (use: BundleUse, { available, from, expirationDate }: BundleData = {}): Payment => ({
  purse: `${use} ${from} ${expirationDate}`,
  price: 1,
  balance: Number(available),
});

/**
 * A free ad is paid by its copy on the server, which holds 1 until the ad is posted, then 0. If the reply gets lost,
 * this balance shows whether the ad was posted.
 */
export const fromCopy = (id: Id): Payment => ({ purse: `copy ${id}`, price: 1, balance: 1 });

/**
 * Compares a purse with its last known balance. A higher balance is stored as well, or a top-up would hide a later
 * payment.
 */
function checkPurse(purchases: PurchasesState, { purse, balance }: Pick<Payment, 'purse' | 'balance'>) {
  for (const purchase of purchases) {
    if (purchase.purse !== purse || Number.isNaN(balance)) continue;
    if (purchase.balance - balance >= purchase.price) purchase.isPaid = true;
    purchase.balance = balance;
  }
}

const find = (purchases: PurchasesState, what: string) => purchases.find((purchase) => purchase.what === what);

export const wasSentSince = (purchases: PurchasesState, what: string, time: number) =>
  Number(find(purchases, what)?.sentAt) >= time;

/** The `what` of republishing an ad. */
export const republishing = (id: Id) => `republishing ${id}`;

/**
 * A bundle disappears after its last use. So if the server offers another one after a lost reply, that last use went
 * through, unless people have bought the other bundle since.
 */
function checkNextBundle(purchases: PurchasesState, what: string, { purse, balance }: Payment) {
  const purchase = find(purchases, what);
  if (!purchase || purchase.purse === WALLET || purchase.purse === purse) return;
  const hasNext = balance > 0 && !wasSentSince(purchases, BUNDLE, purchase.sentAt);
  if (purchase.balance === 1 && hasNext) purchase.isPaid = true;
}

const { getActiveItems, getItemRenewForm, getItemRepublishPrice, getPendingItems } = myItemsApi.endpoints;

/**
 * The purchases since the app started. If the answer to one is lost, the next reply about its purse shows whether it
 * was paid. Emptied when the session ends.
 */
const purchasesSlice = createSlice({
  name: 'purchases',
  initialState: [] as PurchasesState,
  reducers: {
    /**
     * Forgets unpaid purchases from the same purse whose replies got lost. The new purchase lowers the balance, which
     * would make them look paid.
     */
    purchaseSent: {
      prepare: (purchase: Payment & { what: string }) => ({ payload: { ...purchase, sentAt: Date.now() } }),
      reducer: (purchases, { payload }: PayloadAction<Omit<Purchase, 'stage' | 'isPaid'>>) => {
        const earlier = find(purchases, payload.what);
        // The offer on the screen may be older than the last reply about the purse.
        const balance = earlier?.purse === payload.purse ? earlier.balance : payload.balance;
        const others = purchases.filter(
          ({ what, purse, stage, isPaid }) =>
            what !== payload.what && !(stage === 'lost' && !isPaid && purse === payload.purse),
        );
        return [...others, { ...payload, balance, stage: 'sent', isPaid: false }];
      },
    },
    purchaseLost: (purchases, { payload }: PayloadAction<string>) => {
      const purchase = find(purchases, payload);
      if (purchase) purchase.stage = 'lost';
    },
    /** It was answered, or people have seen that it was made. */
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
        checkPurse(purchases, { purse: WALLET, balance: readMoney(payload.balance) }),
      )
      .addMatcher(getItemRepublishPrice.matchFulfilled, (purchases, { payload, meta }) => {
        const offered = fromBundle('republishes', payload.bundle_info);
        checkPurse(purchases, offered);
        checkNextBundle(purchases, republishing(meta.arg.originalArgs.id), offered);
      })
      .addMatcher(getItemRenewForm.matchFulfilled, (purchases, { payload }) =>
        checkPurse(purchases, fromBundle('renewals', payload.infoData?.bundle)),
      )
      .addMatcher(isAnyOf(getActiveItems.matchFulfilled, getPendingItems.matchFulfilled), (purchases, { payload }) => {
        // A posted ad has the id of its copy, which is gone then.
        for (const { id } of payload.list ?? []) checkPurse(purchases, { ...fromCopy(id), balance: 0 });
      }),
});

export const isUnderWay = (purchases: PurchasesState, what: string) => find(purchases, what)?.stage === 'sent';

/** A purchase of the last hour whose answer was lost. */
export function findLost(purchases: PurchasesState, what: string) {
  const purchase = find(purchases, what);
  return purchase?.stage === 'lost' && Date.now() - purchase.sentAt < MEMORY ? purchase : undefined;
}

/** Whether the purse shows that it was paid. */
export const isPaid = (purchases: PurchasesState, what: string) => !!find(purchases, what)?.isPaid;

/** Whether a purchase was made although its answer was lost. */
export const isMade = (purchases: PurchasesState, what: string) => !!findLost(purchases, what)?.isPaid;

export const { purchaseSent, purchaseLost, purchaseEnded } = purchasesSlice.actions;

export default purchasesSlice.reducer;

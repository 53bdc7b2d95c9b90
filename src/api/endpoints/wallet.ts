/*
 * Covers what people pay and what they have paid: promotion prices, buying from the wallet, the
 * wallet itself, its log, the payments and their receipts. The two histories come page by page by
 * `pg` and accept an empty reply, so a person without payments doesn't get an error. Both calls
 * that spend or bill are marked with `buys`.
 */
import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { alsoOnHomepage, rows } from '@/api/endpointKinds';
import type { Id, PageEnvelope } from '@/api/replies';
import type { PromotionType } from '@/common/enums';
import { type FullPaymentInfo, fullPaymentInfoShape, type PaidItemReply } from './FullPaymentInfo';
import type { WalletInfo } from './WalletInfo';

/** All texts are ready to be shown. */
export type PaymentEntry = {
  id?: Id;
  date?: string;
  amount?: string;
  payment_method?: string;
  /** What it was for. */
  payment_type?: string;
  title?: string;
  /**
   * May come as a number, so test whether it is truthy: comparing with `true` would miss a 1.
   */
  has_receipt?: boolean | number;
  receipt_id?: Id;
};

/**
 * The log shares these five fields with the payments but has no payment method or receipt.
 */
export type WalletLogEntry = Pick<PaymentEntry, 'id' | 'date' | 'amount' | 'payment_type' | 'title'>;

/** A row with "-" for both is a divider. */
export type ReceiptRow = { name: string; value: string };

/**
 * Every field is optional, so a reply may bring an `errorMessage` and no rows at all.
 */
export type ElectronicReceipt = { title?: string; receipt_rows?: ReceiptRow[]; errorMessage?: string };

export const walletApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, read } = rows(build);
    return {
      getFullPaymentInfo: read<FullPaymentInfo, { id: Id }>('Item', 'getFullPaymentInfo', {
        shape: fullPaymentInfoShape,
        // Prices and running services may change, so they are loaded whenever they are shown.
        keepUnusedDataFor: 0,
      }),
      payItemWallet: act<PaidItemReply, { type: PromotionType; id: Id; duration?: Id; labelId?: Id | null }>(
        'Item',
        'payItemWallet',
        { buys: true, invalidatesTags: alsoOnHomepage() },
      ),

      getWalletInfo: read<WalletInfo>('User', 'getWalletInfo', { providesTags: ['WalletInfo'] }),
      getPayments: read<PageEnvelope<PaymentEntry>, { pg: number }>('User', 'getPayments', {
        shape: { list: [{}] },
        accepts: ['empty'],
        providesTags: ['AppInit'],
      }),
      getElectronicReceipt: read<ElectronicReceipt, { receiptId: Id }>('Ehdm', 'getReceipt', {
        shape: { receipt_rows: [{}] },
        providesTags: ['AppInit'],
      }),
      getWalletLog: read<PageEnvelope<WalletLogEntry>, { pg: number }>('User', 'getWalletLog', {
        shape: { list: [{}] },
        accepts: ['empty'],
        providesTags: ['AppInit'],
      }),
      createTelcellBill: act<string, { phoneNumber: ''; amount: number; transactionId: string }>(
        'User',
        'createTelcellBill',
        { buys: true },
      ),
    };
  },
});

/**
 * The other endpoints have no generated hook here and are reached through `walletApi.endpoints`.
 */
export const { useGetFullPaymentInfoQuery, useGetWalletInfoQuery } = walletApi;

/**
 * A purchase is a mutation although its hook is named as a query: a query could answer a second
 * purchase with the same arguments from the cache.
 */
export const useLazyPayItemWalletQuery = asLazyQuery(walletApi.endpoints.payItemWallet.useMutation);

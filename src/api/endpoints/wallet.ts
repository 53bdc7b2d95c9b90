import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/rows';
import type { Id, PageEnvelope, ServerReply } from '@/api/replies';
import type { PromotionType } from '@/common/enums';
import type { WalletInfo } from './WalletInfo';

export const walletApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, read } = rows(build);
    return {
      getFullPaymentInfo: read<ServerReply, { id: Id }>('Item', 'getFullPaymentInfo'),
      payItemWallet: act<ServerReply, { type: PromotionType; id: Id; duration?: number; labelId?: Id }>(
        'Item',
        'payItemWallet',
        { buys: true },
      ),

      getWalletInfo: read<WalletInfo>('User', 'getWalletInfo', { providesTags: ['WalletInfo'] }),
      getPayments: read<PageEnvelope<ServerReply>, { pg: number }>('User', 'getPayments', {
        shape: { list: [{}] },
        accepts: ['empty'],
      }),
      getElectronicReceipt: read<ServerReply, { receiptId: Id }>('Ehdm', 'getReceipt'),
      getWalletLog: read<PageEnvelope<ServerReply>, { pg: number }>('User', 'getWalletLog', {
        shape: { list: [{}] },
        accepts: ['empty'],
      }),
      createTelcellBill: act<string, { phoneNumber: ''; amount: number; transactionId: string }>(
        'User',
        'createTelcellBill',
        { buys: true },
      ),
    };
  },
});

export const {
  useLazyGetFullPaymentInfoQuery,
  useGetWalletInfoQuery,
  useLazyGetPaymentsQuery,
  useLazyGetElectronicReceiptQuery,
  useLazyGetWalletLogQuery,
} = walletApi;

export const useLazyPayItemWalletQuery = asLazyQuery(walletApi.endpoints.payItemWallet.useMutation);
export const useLazyCreateTelcellBillQuery = asLazyQuery(walletApi.endpoints.createTelcellBill.useMutation);

/*
 * Lists payments page by page and opens their receipts. A tap on a row's receipt button first
 * opens an action sheet; choosing its one option requests the receipt, and a usable reply is
 * handed to `ReceiptBottomSheet` through its ref. That sheet is mounted here as a child of the
 * list, so the ref has something to open.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import type { Id } from '@/api/replies';
import { type ElectronicReceipt, type PaymentEntry, walletApi } from '@/api/endpoints/wallet';
import { EmptyElement } from '@/frames/EmptyElement';
import { PagedList } from '@/frames/paging/PagedList';
import { usePagedList } from '@/frames/paging/usePagedList';
import { useAppDispatch } from '@/store/hooks';
import { withoutVeil } from '@/store/withLoadingVeil';
import { kActionSheetRef, receiptBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { emptyIfMessage } from '../emptyIfMessage';
import { EmptyPaymentsIcon } from './EmptyPaymentsIcon';
import { PaymentRow } from './PaymentRow';
import { ReceiptBottomSheet } from './ReceiptBottomSheet';

/** What the person has paid, with the receipts. */
export default function UserPaymentsScreen() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const list = emptyIfMessage(usePagedList(walletApi.endpoints.getPayments));
  // The receipt asked for last. A ref, since a running request must read the newest value and
  // nothing on screen depends on it.
  const asked = useRef<Id>(undefined);

  const showReceipt = async (receiptId: Id) => {
    asked.current = receiptId;
    const { initiate } = walletApi.endpoints.getElectronicReceipt;
    // A reply without a message still counts as failed if it has neither title nor rows.
    const errorOf = ({ errorMessage, title, receipt_rows: rows }: ElectronicReceipt) =>
      errorMessage || (title || rows ? undefined : t('server_error'));
    const receipt = await withoutVeil(() => dispatch(initiate({ receiptId }, { subscribe: false })), { errorOf });
    // If receipt 5 is requested and then 8, a late reply for 5 is dropped here and can't replace
    // 8.
    if (!receipt || asked.current !== receiptId) return;
    receiptBottomSheetRef.current?.open({ title: receipt.title, receipt: receipt.receipt_rows, receiptId });
  };

  const offerReceipt = ({ receipt_id: receiptId = '' }: PaymentEntry) =>
    kActionSheetRef.current?.open({
      options: [{ title: t('electronic_receipt'), type: 'primary' }],
      onSelect: () => showReceipt(receiptId),
    });

  return (
    <PagedList
      list={list}
      bar={{ navBarTitleType: 'h-3xl' }}
      room={{ top: 16 }}
      renderItem={({ item }) => <PaymentRow payment={item} onReceiptPress={() => offerReceipt(item)} />}
      empty={
        <EmptyElement
          icon={<EmptyPaymentsIcon />}
          title={t('empty_wallet_payments_title')}
          description={t('empty_wallet_payments_description')}
        />
      }
    >
      <ReceiptBottomSheet />
    </PagedList>
  );
}

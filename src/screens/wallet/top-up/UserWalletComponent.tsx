/*
 * Lets people choose a payment service, enter an amount and leave for its app, or read how to pay
 * at a terminal. Pressing pay runs `pay`, which checks the amount, waits for an earlier payment
 * that is still being booked, and then runs `leaveToPay` in a payment window. That reads the
 * wallet and hands over to the chosen app's payment function. The amount and its error are shared
 * by the Idram and Telcell cards, so both survive a switch between them.
 */
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetWalletInfoQuery } from '@/api/endpoints/wallet';
import { endsSession } from '@/api/request';
import { getPaymentAmountError } from '@/common/money';
import { RequestContent } from '@/frames/RequestContent';
import { useIsMounted } from '@/frames/useIsMounted';
import { keepFocus } from '@/platform/keepFocus';
import { withPaymentWindow } from '@/platform/paymentApps';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KButton } from '@/ui/buttons/KButton';
import { EasypayLogoIcon } from '../logos/EasypayLogoIcon';
import { IdramLogoIcon } from '../logos/IdramLogoIcon';
import { TelcellLogoIcon } from '../logos/TelcellLogoIcon';
import { readWallet } from '../paying/readWallet';
import { PaymentProcessing } from '../terms/PaymentProcessing';
import { usePaymentAmountValidation } from '../terms/usePaymentAmountValidation';
import { untilBooked } from '../hand-off/handOff';
import { usePaymentHook } from '../hand-off/usePaymentHook';
import { AddFundsOptions } from './AddFundsOptions';
import { EasypayPaymentSection } from './EasypayPaymentSection';
import { IdramPaymentSection } from './IdramPaymentSection';
import { TelcellPaymentSection } from './TelcellPaymentSection';

/**
 * The order matters: `selected` is an index into this list, and the cards, the button and the
 * choice of payment function compare it with 0, 1 and 2.
 */
const options = [
  { id: 'idram', name: 'Idram', image: <IdramLogoIcon width={60} height={18} /> },
  { id: 'telcell', name: 'Telcell', image: <TelcellLogoIcon width={60} height={12} /> },
  { id: 'easypay', name: 'EasyPay', image: <EasypayLogoIcon width={60} height={12} /> },
];

type UserWalletComponentProps = {
  isInSheet?: boolean;
  /** Called when the money has arrived. */
  onArrival?: () => void;
};

/** Tops the wallet up, on a screen and in a sheet. */
export function UserWalletComponent({ isInSheet = false, onArrival }: UserWalletComponentProps) {
  const { t } = useTranslation();
  const { idramPay, telcellPay } = usePaymentHook();
  const isMounted = useIsMounted();
  // Asks again on each mount, as a cached reply may be older than the last payment.
  const wallet = useGetWalletInfoQuery(undefined, { refetchOnMountOrArgChange: true });
  const [amount, setAmount] = useState('3000');
  const [selected, setSelected] = useState(0);
  const [isProcessing, setIsProcessing] = useState(false);
  // A ref rather than state, because a second press can come before the next render and must
  // already see the change.
  const isPaying = useRef(false);
  const { minAmount, maxAmount, amountError, setAmountError, clearError } = usePaymentAmountValidation({
    diffOfWalletAndPrice: 0,
  });

  // An error belongs to the amount that was checked, so it goes as soon as the text changes.
  const type = (text: string) => {
    setAmount(text);
    clearError();
  };

  const leaveToPay = async () => {
    // Reads the balance before the top-up: afterwards, it wouldn't show whether a lost purchase was paid.
    const wallet = await withLoadingVeil(readWallet);
    // Asked again after the wait and passed on, so that a payment isn't started for a form that
    // people have closed meanwhile.
    const isWanted = () => isMounted.current;
    if (!wallet || endsSession(wallet) || !isWanted()) return;
    // Index 0 pays with Idram and 1 with Telcell. Index 2 can't get here, since EasyPay has no pay
    // button.
    await (selected ? telcellPay : idramPay)({ amount, isWanted, onArrival });
  };

  const pay = async () => {
    const error = getPaymentAmountError({ amount: Number(amount), minAmount, maxAmount });
    // Set even when the amount is fine, which removes the error of an earlier try.
    setAmountError(error);
    if (error.message) return;

    // Money paid just now may still be on its way. This waits for it; people can then press again.
    const booking = untilBooked();
    // Returns after the wait instead of going on to pay: the earlier money may have made another
    // top-up needless.
    if (booking) {
      setIsProcessing(true);
      await booking;
      return setIsProcessing(false);
    }
    // Ignores a second press before the veil shows: it would be paid, too.
    if (isPaying.current) return;
    isPaying.current = true;
    // `finally` frees the button after a failure or an early return of `leaveToPay` too; otherwise
    // no further payment could start until the form is mounted again.
    await withPaymentWindow(leaveToPay).finally(() => {
      isPaying.current = false;
    });
  };

  const field = { amount, setAmount: type, errorMessage: amountError.message, isBottomSheetInput: isInSheet };

  return (
    <RequestContent request={wallet}>
      {({ number = '' }) => (
        <View>
          <AddFundsOptions options={options} selectedIndex={selected} onOptionPress={setSelected} />
          {selected === 0 && <IdramPaymentSection {...field} />}
          {selected === 1 && <TelcellPaymentSection {...field} walletNumber={number} />}
          {selected === 2 && <EasypayPaymentSection walletNumber={number} />}
          <View {...keepFocus} style={styles.footer}>
            {selected < 2 && <KButton type="primary" fullWidth title={t('pay')} isDisabled={!amount} onPress={pay} />}
          </View>
          {isProcessing && <PaymentProcessing />}
        </View>
      )}
    </RequestContent>
  );
}

const styles = StyleSheet.create({ footer: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 40 } });

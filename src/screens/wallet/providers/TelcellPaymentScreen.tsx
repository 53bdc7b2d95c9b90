/*
 * Offers two ways to pay with Telcell: an amount form that hands over to `telcellPay`, and steps
 * for a terminal, which use the wallet number from the route. The two are independent; the form
 * doesn't need the number.
 */
import { useTranslation } from 'react-i18next';
import { useRouteParams } from '@/routing/useRouteParams';
import TelcellTerminal from '../logos/telcell_terminal.svg';
import TelcellWallet from '../logos/telcell_wallet.svg';
import { usePaymentHook } from '../hand-off/usePaymentHook';
import { TerminalSteps } from '../top-up/TerminalSteps';
import { AmountForm } from './AmountForm';
import { ProviderScreen, ProviderSection } from './ProviderScreen';

export default function TelcellPaymentScreen() {
  const { t } = useTranslation();
  // Without params the number is empty, and the form above the steps still renders.
  const { walletNum = '' } = useRouteParams<'TelcellPaymentScreen'>() ?? {};
  const { telcellPay } = usePaymentHook();

  return (
    <ProviderScreen>
      <ProviderSection title={t('pay_with_telcell_wallet')} logo={<TelcellWallet width={140} height={42} />}>
        <AmountForm onPay={telcellPay} />
      </ProviderSection>
      <ProviderSection title={t('pay_with_telcell')} logo={<TelcellTerminal width={168} height={50} />}>
        <TerminalSteps of="telcell" walletNumber={walletNum} />
      </ProviderSection>
    </ProviderScreen>
  );
}

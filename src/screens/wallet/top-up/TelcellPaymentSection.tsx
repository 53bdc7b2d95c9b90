/*
 * Shows two cards for one choice: the upper takes an amount for the app, the lower explains the
 * terminal and needs only the wallet number. The amount props go to the upper card alone.
 */
import { useTranslation } from 'react-i18next';
import TelcellTerminal from '../logos/telcell_terminal.svg';
import TelcellWallet from '../logos/telcell_wallet.svg';
import { AmountSection, type AmountSectionProps } from './AmountSection';
import { PaymentSection } from './PaymentSection';
import { TerminalSteps } from './TerminalSteps';

/** Telcell has an app and terminals. */
export function TelcellPaymentSection({ walletNumber, ...props }: AmountSectionProps & { walletNumber: string }) {
  // `walletNumber` is taken out of the props above; otherwise it would travel through
  // `AmountSection` and `PaymentSection` down to a native `View`.
  const { t } = useTranslation();

  return (
    <>
      <AmountSection
        {...props}
        image={<TelcellWallet width={81} height={24} />}
        subtitle={t('pay_with_telcell_wallet')}
      />
      <PaymentSection image={<TelcellTerminal width={81} height={24} />} subtitle={t('pay_with_telcell')}>
        <TerminalSteps of="telcell" walletNumber={walletNumber} />
      </PaymentSection>
    </>
  );
}

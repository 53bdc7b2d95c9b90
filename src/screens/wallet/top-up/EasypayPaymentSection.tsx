/*
 * Shows the EasyPay card, which has no amount field or button: people pay at a terminal, following
 * the steps with their wallet number.
 */
import { useTranslation } from 'react-i18next';
import { EasypayLogoIcon } from '../logos/EasypayLogoIcon';
import { PaymentSection } from './PaymentSection';
import { TerminalSteps } from './TerminalSteps';

export const EasypayPaymentSection = ({ walletNumber }: { walletNumber: string }) => (
  <PaymentSection image={<EasypayLogoIcon />} subtitle={useTranslation().t('pay_with_easypay')}>
    <TerminalSteps of="easypay" walletNumber={walletNumber} />
  </PaymentSection>
);

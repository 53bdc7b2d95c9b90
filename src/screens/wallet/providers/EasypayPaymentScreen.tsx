/*
 * Shows the terminal steps for topping up through Easypay, with the wallet number taken from the
 * route's params. No amount is asked for here.
 */
import { useTranslation } from 'react-i18next';
import { useRouteParams } from '@/routing/useRouteParams';
import { EasypayLogoIcon } from '../logos/EasypayLogoIcon';
import { TerminalSteps } from '../top-up/TerminalSteps';
import { ProviderScreen, ProviderSection } from './ProviderScreen';

export default function EasypayPaymentScreen() {
  const { t } = useTranslation();
  // `?? {}` keeps the destructuring from failing when there are no params.
  const { walletNum = '' } = useRouteParams<'EasypayPaymentScreen'>() ?? {};

  return (
    <ProviderScreen>
      <ProviderSection title={t('pay_with_easypay')} logo={<EasypayLogoIcon width={172} height={40} />}>
        <TerminalSteps of="easypay" walletNumber={walletNum} />
      </ProviderSection>
    </ProviderScreen>
  );
}

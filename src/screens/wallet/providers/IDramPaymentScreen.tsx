/*
 * Asks for an amount and hands it to `idramPay`. `AmountForm` checks the amount first, so from
 * here `idramPay` gets only amounts that passed.
 */
import { useTranslation } from 'react-i18next';
import IdramIcon from '../logos/idram_icon.svg';
import { usePaymentHook } from '../hand-off/usePaymentHook';
import { AmountForm } from './AmountForm';
import { ProviderScreen, ProviderSection } from './ProviderScreen';

export default function IDramPaymentScreen() {
  const { t } = useTranslation();
  const { idramPay } = usePaymentHook();

  return (
    <ProviderScreen>
      <ProviderSection title={t('pay_with_idram')} logo={<IdramIcon width={80} height={80} />}>
        <AmountForm onPay={idramPay} />
      </ProviderSection>
    </ProviderScreen>
  );
}

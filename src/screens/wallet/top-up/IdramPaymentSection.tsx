/*
 * Puts Idram's logo and title on the shared amount card and passes the field's props through
 * unchanged.
 */
import { useTranslation } from 'react-i18next';
import { IdramLogoIcon } from '../logos/IdramLogoIcon';
import { AmountSection, type AmountSectionProps } from './AmountSection';

export const IdramPaymentSection = (props: AmountSectionProps) => (
  <AmountSection {...props} image={<IdramLogoIcon />} subtitle={useTranslation().t('pay_with_idram')} />
);

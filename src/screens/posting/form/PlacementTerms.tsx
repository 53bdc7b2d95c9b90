/*
 * Shows the price of the ad and, if the wallet pays and the terms include a balance, a second row
 * with that balance. Who pays is read from the form's state.
 */
import { useTranslation } from 'react-i18next';
import type { PaidInfo } from '@/api/endpoints/ItemAddInfo';
import { useGetWalletInfoQuery } from '@/api/endpoints/wallet';
import { OptionRow } from '@/ui/rows/OptionRow';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { FROM_WALLET } from '../handedOn';
import { useAdFormState } from './AdFormContext';

/** What posting the ad costs, and whether the wallet or a bundle pays. */
export function PlacementTerms({ terms: { paid, cost_str, balance_str, bundle } }: { terms: PaidInfo }) {
  const { t } = useTranslation();
  const isFromWallet = useAdFormState(({ purchaseMethod }) => purchaseMethod) === FROM_WALLET;
  // The query runs again at each mount, as the balance may have changed meanwhile; until it has
  // data, the row shows `balance_str`.
  const { data: wallet } = useGetWalletInfoQuery(undefined, { refetchOnMountOrArgChange: true });
  const hasBalance = isFromWallet && !!balance_str;
  // With 2 available from 5 this ends in "(2/5)"; without a bundle, in "(0/0)".
  const fromBundle = `${t('from_bundle')} (${bundle?.available ?? 0}/${bundle?.from ?? 0})`;
  const price = isFromWallet ? cost_str : fromBundle;

  return (
    <SectionBlock title={t('placement_terms')}>
      <OptionRow label={t('cost')} textValue={Number(paid) ? price : t('free')} lastRow={!hasBalance} />
      {hasBalance && <OptionRow label={t('wallet_balance')} textValue={wallet?.balance ?? balance_str} lastRow />}
    </SectionBlock>
  );
}

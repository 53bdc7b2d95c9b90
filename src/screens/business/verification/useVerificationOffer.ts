/*
 * Returns a function that fetches the offer behind a loading veil and then opens the sheet with
 * it. `onContinue` is handed to the sheet, not called here.
 */
import type { RefObject } from 'react';
import { companyVerificationApi } from '@/api/endpoints/companyVerification';
import { reloadQuery } from '@/api/reloadQuery';
import { useAppDispatch } from '@/store/hooks';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import type { BenefitInformationHandle } from './BenefitInformationBottomSheet';

/** Shows what the server says about verifying a company, before people begin. */
export function useVerificationOffer(sheet: RefObject<BenefitInformationHandle | null>) {
  const dispatch = useAppDispatch();

  return async (onContinue: () => void) => {
    const { getCompanyVerificationBottomSheet } = companyVerificationApi.endpoints;
    const offer = await withLoadingVeil(() => dispatch(reloadQuery(getCompanyVerificationBottomSheet, {})));
    // Without an offer the sheet stays closed, and `onContinue` never reaches it. The sheet may
    // also have gone while the request ran.
    if (offer) sheet.current?.open(offer, { onContinue });
  };
}

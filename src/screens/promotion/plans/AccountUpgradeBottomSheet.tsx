/*
 * Hosts PlanPurchase in a bottom sheet that is opened with a plan and closes once it is bought.
 */
import type { RefObject } from 'react';
import type { AccountPlan } from '@/api/endpoints/AccountTypeForm';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { PlanPurchase } from './PlanPurchase';

/** Sells a plan. */
export function AccountUpgradeBottomSheet({ ref }: { ref: RefObject<SheetHandle<[plan: AccountPlan]> | null> }) {
  const { sheetRef, args: plan, close } = useFilledSheet(ref);

  // The sheet is empty until it gets a plan. The key gives another plan a fresh PlanPurchase,
  // without the state of the previous one.
  return (
    <KBottomSheet ref={sheetRef} name="actionConfirmationBottomSheet" keyboardBehavior="extend" handleColor="text400">
      {plan && <PlanPurchase key={plan.id} plan={plan} onBought={close} />}
    </KBottomSheet>
  );
}

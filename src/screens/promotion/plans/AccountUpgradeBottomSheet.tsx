import { type Ref, useImperativeHandle, useState } from 'react';
import type { AccountPlan } from '@/api/endpoints/AccountTypeForm';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { PlanPurchase } from './PlanPurchase';

/** Sells a plan. */
export function AccountUpgradeBottomSheet({ ref }: { ref?: Ref<SheetHandle<[plan: AccountPlan]>> }) {
  const { sheetRef, open, close } = useDelayedOpen();
  const [plan, setPlan] = useState<AccountPlan>();

  useImperativeHandle(ref, () => ({
    open: (offered) => {
      setPlan(offered);
      open();
    },
    close,
  }));

  return (
    <KBottomSheet
      ref={sheetRef}
      // One place among the open sheets for all that ask for a yes.
      name="actionConfirmationBottomSheet"
      keyboardBehavior="extend"
      handleColor="text400"
    >
      {plan && <PlanPurchase plan={plan} onBought={close} />}
    </KBottomSheet>
  );
}

/*
 * Opens the identity sheet and supplies what its two choices do.
 */
import { openAddress } from '@/platform/openAddress';
import { navigationRef } from '@/routing/navigationRef';
import { openRoute } from '@/routing/openRoute';
import { identityVerificationBottomSheetRef } from '@/ui/sheets/sheetRefs';

/** Offers the identity verification; afterwards people are back where they started it. */
export function openIdentitySheet() {
  // Does nothing while no sheet is attached to the ref.
  identityVerificationBottomSheetRef.current?.open({
    onContinue: () => {
      // Read on the press, so it is the route on top at that moment; its key and params identify
      // the exact screen.
      const top = navigationRef.getRootState()?.routes.at(-1);
      openRoute(navigationRef, 'AuthNavigator', {
        screen: 'PartnerLoginScreen',
        params: {
          from: top?.name,
          ...(top && { originalRoute: { name: top.name, params: top.params, key: top.key } }),
        },
      });
    },
    onLearnMore: (address) => {
      openAddress(address).catch(() => {});
    },
  });
}

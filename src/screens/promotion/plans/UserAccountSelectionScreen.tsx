/*
 * Loads the account plans and draws a card for each, below an optional info text and under the
 * title that the reply brings. The cards share one bottom sheet: a card's button calls `open` on
 * the sheet's ref with its own plan, so the screen itself keeps no state about which plan was
 * picked. `RequestPage` gets the whole request and passes the loaded data to the function inside
 * it.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AccountPlan } from '@/api/endpoints/AccountTypeForm';
import { useGetAccountTypeFormQuery } from '@/api/endpoints/user';
import { layoutAnimate } from '@/common/layoutAnimate';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useWhenFocused } from '@/routing/useWhenFocused';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { AccountTypeCard } from './AccountTypeCard';
import { AccountUpgradeBottomSheet } from './AccountUpgradeBottomSheet';

/** The account plans, with the current one marked. */
export default function UserAccountSelectionScreen() {
  const { colors } = useAppTheme();
  const request = useGetAccountTypeFormQuery({});
  // The tuple lists the arguments of `open`: exactly one plan. The ref is null until the list is
  // drawn, hence the `?.` at the call.
  const sheet = useRef<SheetHandle<[AccountPlan]>>(null);

  useEffect(() => layoutAnimate(), []);

  // The check keeps a focus that comes during a running request, such as the first load, from
  // asking again.
  useWhenFocused(() => {
    if (!request.isFetching) request.refetch();
  });

  return (
    <RequestPage request={request}>
      {({ screen_title, info, options = [] }) => (
        <NavBarScrollView title={screen_title}>
          {!!info && (
            <KText type="p-md" style={[styles.info, { color: colors.text200 }]}>
              {info}
            </KText>
          )}
          <View style={styles.plans}>
            {options.map((plan, index) => (
              <AccountTypeCard key={plan.id} plan={plan} index={index} onGet={() => sheet.current?.open(plan)} />
            ))}
          </View>
          <AccountUpgradeBottomSheet ref={sheet} />
        </NavBarScrollView>
      )}
    </RequestPage>
  );
}

const styles = StyleSheet.create({
  info: { marginTop: 8, marginHorizontal: 20, marginBottom: 20 },
  plans: { gap: 20, paddingHorizontal: 16 },
});

/*
 * Loads the homepage offer at each opening and shows it, a waiting indicator or a refusal. The
 * reply flows through RequestContent into HomepagePlacement, which gets `reload` for refreshing
 * the offer during a purchase. After the purchase, a locally built PLACED info takes the place of
 * the loaded one, or the info is loaded again.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLazyGetBusinessHomepageInfoQuery } from '@/api/endpoints/bundles';
import type { BusinessHomepageInfo, HomepagePlacementReply } from '@/api/endpoints/BusinessHomepageInfo';
import { HomepagePlacementStatus } from '@/common/enums';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { RequestContent } from '@/frames/RequestContent';
import { findError } from '@/screens/wallet/paying/sendPurchase';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { useFrameSize } from '@/ui/useFrameSize';
import { HomepagePlacement } from './HomepagePlacement';
import { InfoMessage } from './InfoMessage';

/**
 * A request can succeed and its reply still carry a refusal. Then the refusal is the title of a
 * message; otherwise the result is falsy and there is no notice.
 */
const noticeOf = (info: BusinessHomepageInfo) => {
  const refusal = findError(info);
  return (
    refusal && (
      <View style={styles.refusal}>
        <InfoMessage title={refusal} />
      </View>
    )
  );
};

/** Sells a business a place on the homepage, or shows the state of the one already requested. */
export function HomepagePromotionBottomSheet({ ref }: { ref: Ref<SheetHandle<[]>> }) {
  const { height } = useFrameSize();
  const dispatch = useAppDispatch();
  const { sheetRef, open, close } = useDelayedOpen();
  const [getInfo, { data, isFetching, ...state }] = useLazyGetBusinessHomepageInfoQuery();

  /** Kept in the sheet, as its content may be closed and opened again during the purchase. */
  const [placed, setPlaced] = useState<BusinessHomepageInfo>();
  // Tells a refresh during a purchase, which keeps the old offer visible, from a load at opening,
  // which hides it.
  const [isReloading, setIsReloading] = useState(false);

  // Returns the whole reply, so that a caller of `reload` can see from `error` whether it failed.
  const load = async () => {
    const reply = await getInfo({});
    // After a failed request, `data` is the previous reply.
    const refusal = reply.isSuccess && findError(reply.data);
    if (refusal) dispatch(openMessageOverlay({ title: refusal, body: '', type: 'error' }));
    return reply;
  };

  /** Reloads the offer without hiding it, so that the choices stay. */
  const reload = async () => {
    // Has to be set before the request starts, or a render with `isFetching` already true would
    // drop the offer and the choices made in it.
    setIsReloading(true);
    const reply = await load();
    // The lazy query resolves with an error result instead of rejecting, so the flag is also
    // cleared after a failed request.
    setIsReloading(false);
    return reply;
  };

  const showPlaced = ({ message, info }: HomepagePlacementReply) => {
    // Without a message there is nothing to build the PLACED info from, so the server is asked for
    // the current state.
    if (message) setPlaced({ status: HomepagePlacementStatus.PLACED, title: message, description: info });
    else load();
  };

  useImperativeHandle(ref, () => ({
    open: () => {
      // `placed` wins over the loaded info, so the message of an earlier purchase would otherwise
      // cover the new offer.
      setPlaced(undefined);
      load();
      open();
    },
    close,
  }));

  return (
    <KBottomSheet
      ref={sheetRef}
      name="actionConfirmationBottomSheet"
      keyboardBehavior="extend"
      maxDynamicContentSize={height - 80}
      handleColor="text400"
    >
      <KBottomSheetScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        <RequestContent
          // Hides the offer of an earlier opening while the new one loads.
          request={{ ...state, isFetching, data: isFetching && !isReloading ? undefined : data, refetch: load }}
          keepsContent={false}
          noticeOf={noticeOf}
          loading={
            <View style={styles.waiting}>
              <KActivityIndicator />
            </View>
          }
        >
          {(info) => (
            <HomepagePlacement info={placed ?? info} reloadOffer={reload} onBought={showPlaced} onClose={close} />
          )}
        </RequestContent>
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', paddingVertical: 80 },
  refusal: { paddingBottom: 32 },
});

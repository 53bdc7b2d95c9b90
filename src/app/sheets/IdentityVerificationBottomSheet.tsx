import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLazyGetImidInfoBannerQuery } from '@/api/endpoints/user';
import { FailedRequestElement } from '@/frames/FailedRequestElement';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { InformationSheet } from '@/ui/sheets/InformationSheet';
import { type IdentityVerificationOpenArgs, identityVerificationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { useSheetReference } from '@/ui/sheets/useSheetReference';
import { IdentityVerificationBanner } from './IdentityVerificationBanner';

/** Says what verification through imID is for, and starts it. */
export function IdentityVerificationBottomSheet() {
  const { sheetRef, open, close } = useDelayedOpen();
  const [getBanner, { data: banner, isError }] = useLazyGetImidInfoBannerQuery();
  const [{ onContinue, onLearnMore }, setArgs] = useState<IdentityVerificationOpenArgs>({});

  useSheetReference(identityVerificationBottomSheetRef, {
    open: (args = {}) => {
      setArgs(args);
      getBanner({});
      open();
    },
    close,
  });

  const goOn = () => {
    close();
    onContinue?.();
  };

  return (
    <InformationSheet ref={sheetRef} name="identityVerificationBottomSheet">
      {banner && !isError ? (
        <IdentityVerificationBanner {...banner} onContinue={goOn} onLearnMore={onLearnMore} />
      ) : (
        <View style={styles.waiting}>
          {isError ? <FailedRequestElement tryAgain={() => getBanner({})} /> : <KActivityIndicator />}
        </View>
      )}
    </InformationSheet>
  );
}

const styles = StyleSheet.create({ waiting: { alignItems: 'center' } });

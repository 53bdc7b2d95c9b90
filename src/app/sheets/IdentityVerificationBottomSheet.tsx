import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLazyGetImidInfoBannerQuery } from '@/api/endpoints/user';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { RequestContent } from '@/frames/RequestContent';
import { InformationSheet } from '@/ui/sheets/InformationSheet';
import { type IdentityVerificationOpenArgs, identityVerificationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { useSheetReference } from '@/ui/sheets/useSheetReference';
import { IdentityVerificationBanner } from './IdentityVerificationBanner';

/** Says what verification through imID is for, and starts it. */
export function IdentityVerificationBottomSheet() {
  const { sheetRef, open, close } = useDelayedOpen();
  const [getBanner, banner] = useLazyGetImidInfoBannerQuery();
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
      <RequestContent
        request={{ ...banner, refetch: () => getBanner({}) }}
        keepsContent={false}
        loading={
          <View style={styles.waiting}>
            <KActivityIndicator />
          </View>
        }
      >
        {(data) => <IdentityVerificationBanner {...data} onContinue={goOn} onLearnMore={onLearnMore} />}
      </RequestContent>
    </InformationSheet>
  );
}

const styles = StyleSheet.create({ waiting: { alignItems: 'center' } });

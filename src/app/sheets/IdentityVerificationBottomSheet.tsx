import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLazyGetImidInfoBannerQuery } from '@/api/endpoints/user';
import { FailedRequestElement } from '@/frames/FailedRequestElement';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { type IdentityVerificationOpenArgs, identityVerificationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { useFrameSize } from '@/ui/useFrameSize';
import { useSheetReference } from '@/ui/sheets/useSheetReference';
import { useStyles } from '@/ui/theme/useStyles';
import { IdentityVerificationBanner } from './IdentityVerificationBanner';

/** Says what verification through imID is for, and starts it. */
export function IdentityVerificationBottomSheet() {
  const styles = useStyles(makeStyles);
  const { height } = useFrameSize();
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
    <KBottomSheet
      ref={sheetRef}
      name="identityVerificationBottomSheet"
      handleIndicatorStyle={styles.handle}
      maxDynamicContentSize={height - 80}
    >
      <KBottomSheetScrollView contentContainerStyle={[styles.content, !(banner && !isError) && styles.waiting]}>
        {isError && <FailedRequestElement tryAgain={() => getBanner({})} />}
        {!isError && !banner && <KActivityIndicator />}
        {!isError && banner && <IdentityVerificationBanner {...banner} onContinue={goOn} onLearnMore={onLearnMore} />}
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    handle: { backgroundColor: colors.border100 },
    content: { backgroundColor: colors.bgPrimary, paddingHorizontal: 24, paddingBottom: 32 },
    waiting: { alignItems: 'center' },
  });

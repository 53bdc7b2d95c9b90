/*
 * Fetches the banner's content when the sheet opens and shows it once it is there. The callbacks
 * come from whoever opens the sheet, as its arguments.
 */
import { StyleSheet, View } from 'react-native';
import { useLazyGetImidInfoBannerQuery } from '@/api/endpoints/user';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { RequestContent } from '@/frames/RequestContent';
import { InformationSheet } from '@/ui/sheets/InformationSheet';
import { type IdentityVerificationOpenArgs, identityVerificationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { IdentityVerificationBanner } from './IdentityVerificationBanner';

/** Says what verification through imID is for, and starts it. */
export function IdentityVerificationBottomSheet() {
  // The lazy form sends nothing on mounting; `onOpen` and `refetch` below start the request.
  const [getBanner, banner] = useLazyGetImidInfoBannerQuery();
  const { sheetRef, args, close } = useFilledSheet<IdentityVerificationOpenArgs | undefined>(
    identityVerificationBottomSheetRef,
    { onOpen: () => getBanner({}) },
  );

  // Closes first, so this sheet is already on its way out when `onContinue` opens something else.
  // Without that callback, closing is all that happens.
  const goOn = () => {
    close();
    args?.onContinue?.();
  };

  // `refetch` stands after the spread result and so takes precedence: a retry sends the same query
  // as an opening.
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
        {(data) => <IdentityVerificationBanner {...data} onContinue={goOn} onLearnMore={args?.onLearnMore} />}
      </RequestContent>
    </InformationSheet>
  );
}

const styles = StyleSheet.create({ waiting: { alignItems: 'center' } });

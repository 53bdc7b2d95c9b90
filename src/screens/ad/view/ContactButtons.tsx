/*
 * Floats a row of one or two buttons over the ad. Calling goes through an action sheet with the
 * ad's numbers, then reports the call and opens the chosen address; writing leads to a
 * conversation or to the form for a first message, depending on the login and on what the ad
 * already has. The component keeps no state of its own. Screens that place something above the row
 * can get its upper edge from getContactButtonsTop.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLazyCallItemQuery } from '@/api/endpoints/item';
import type { CallListEntry, ItemViewData } from '@/api/endpoints/ItemViewData';
import type { UserCardData } from '@/api/endpoints/UserCardData';
import { useNestedNavigation } from '@/frames/useNestedNavigation';
import { openAddress } from '@/platform/openAddress';
import { useOpenRoute } from '@/routing/openRoute';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useOpenSignedIn } from '@/routing/useOpenSignedIn';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { KButton } from '@/ui/buttons/KButton';
import { kActionSheetRef } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { getCallAddress } from './getCallAddress';

/**
 * The styles below set no height, so this has to agree with the height that a small KButton really
 * has.
 */
const HEIGHT = 52;
/**
 * At least 30, or the device's margin if that is larger: an inset of 0 gives 30 and an upper edge
 * at 82, an inset of 34 gives 34 and 86.
 */
const getBottom = (inset: number) => Math.max(30, inset);

/** The height of the buttons' upper edge above the bottom of the screen; `inset` is the device's own margin there. */
export const getContactButtonsTop = (inset: number) => getBottom(inset) + HEIGHT;

type ContactButtonsProps = { ad: ItemViewData; user: UserCardData; isOwn: boolean; isAboveConversation: boolean };

/** The buttons to call the seller and to write; they stay in place while the ad scrolls. */
export function ContactButtons({ ad, user, isOwn, isAboveConversation }: ContactButtonsProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const openSignedIn = useOpenSignedIn();
  const isLoggedIn = useIsLoggedIn();
  const { goBack } = useNestedNavigation();
  const [reportCall] = useLazyCallItemQuery();
  const { id, callList, conversation_sid: sid } = ad;

  // The report isn't awaited, so a slow or failed request doesn't hold up the call. If the address
  // can't be opened, its scheme selects the message: "tel:" means that calling failed, anything
  // else that an app couldn't be launched.
  const call = (entry: CallListEntry) => {
    reportCall({ id });
    const address = getCallAddress(entry);
    openAddress(address).catch(() => {
      const title = t(address.startsWith('tel:') ? 'error_cannot_call' : 'error_cannot_launch_app');
      dispatch(openMessageOverlay({ title, type: 'error' }));
    });
  };

  // One masked number is enough to change the title and add the explanation for the whole sheet.
  const chooseNumber = (numbers: CallListEntry[]) => {
    const isMasked = numbers.some((entry) => entry.is_number_masked);
    kActionSheetRef.current?.open({
      title: t(isMasked ? 'masked_number_title' : 'call'),
      description: isMasked ? t('masked_number_description') : undefined,
      options: numbers.map(({ text }) => ({ title: text, type: 'tertiary' })),
      // The options are mapped from `numbers` in the same order, so the index of an option is also
      // the index of its entry.
      onSelect: (index) => call(numbers[index]),
    });
  };

  // The order of the cases matters: a conversation that lies beneath this screen wins over the
  // ad's own `sid`, which may belong to another one. The last case takes both people who aren't
  // logged in and those without a conversation yet.
  const writeMessage = () => {
    if (isLoggedIn && isAboveConversation) {
      // Back to the conversation that the ad was opened from: there may be several about this ad.
      goBack();
    } else if (isLoggedIn && sid) {
      openRoute('MessageViewScreen', { message: { sid }, navigationTitle: user.name });
    } else {
      openSignedIn('SendMessageScreen', { params: { id: user.id, item: ad } }, { refetchItemId: id });
    }
  };

  // With "box-none" the row itself takes no touches, so the gap between the buttons still scrolls
  // the ad. Without a call list, or on the person's own ad, the message button fills the row.
  return (
    <View pointerEvents="box-none" style={[styles.row, { bottom: getBottom(bottom) }]}>
      {callList && !isOwn && (
        <KButton
          size="small"
          numberOfLines={1}
          title={t('call')}
          onPress={() => chooseNumber(callList)}
          style={[styles.button, { backgroundColor: colors.accentMalachite }]}
        />
      )}
      <KButton
        type="primary"
        size="small"
        numberOfLines={1}
        title={t('write_message')}
        onPress={writeMessage}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 10, right: 10, flexDirection: 'row', gap: 8 },
  button: { flex: 1, paddingHorizontal: 20, boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)' },
});

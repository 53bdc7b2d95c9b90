/*
 * Loads what the server allows for one contact and shows it as rows, each of which asks for
 * confirmation in a shared bottom sheet before its request is sent. The contact itself comes from
 * the route, while the row titles and the explanations beside them come from the loaded details,
 * as does whether the ads rows appear. Adding to the ads and taking off them end by loading the
 * details again, so that the rows follow the server's state; deleting ends by leaving the screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import {
  useAddPhoneToExistingAdsMutation,
  useLazyDeleteContactQuery,
  useLazyGetContactDetailsQuery,
  useRemovePhoneFromExistingAdsMutation,
} from '@/api/endpoints/contacts';
import { type ContactDetails, ContactType } from '@/api/endpoints/ContactsData';
import type { ServerReply } from '@/api/replies';
import { serverMessage } from '@/api/serverMessage';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useNavBar } from '@/frames/useNavBar';
import { showAlert } from '@/platform/alert';
import { whenInFront } from '@/routing/whenInFront';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { KText } from '@/ui/text/KText';
import { RowSeparator } from '@/ui/rows/RowSeparator';
import { actionConfirmationBottomSheetRef, type ActionConfirmationConfig } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * The shape that the three requests have in common, so that `confirm` can run any of them.
 */
type Outcome = { data?: ServerReply; error?: unknown };

/** What can be done with a contact of the account: put it on all ads, take it off them, delete it. */
export default function ManageContactScreen() {
  const { contact, type } = useRouteParams<'ManageContactScreen'>();
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { largeHeaderHeight } = useNavBar();
  const navigation = useNavigation();
  const [askForDetails, details] = useLazyGetContactDetailsQuery();
  const [addToAds] = useAddPhoneToExistingAdsMutation();
  const [removeFromAds] = useRemovePhoneFromExistingAdsMutation();
  const [deleteContact] = useLazyDeleteContactQuery();
  // Empty parts are dropped before joining: '+374' and '91123456' give '+374 91123456', and a
  // contact without a country code gets no leading space.
  const name = [contact.country_code, contact.contact].filter(Boolean).join(' ');
  // Shared by loading and both ads requests. Deleting sends the same id under the name `id`
  // instead.
  const params = { contactId: contact.id };

  // The reply is used twice: `details` from the same hook feeds the page, while a refusal found
  // here is shown as an alert and closes the screen.
  const load = async () => {
    const { data } = await askForDetails(params);
    const refusal = serverMessage(data?.error_msg);
    // The reply can arrive after the person has moved on; the alert and the step back would then
    // no longer concern the screen in front.
    if (!refusal || !navigation.isFocused()) return;
    showAlert(refusal);
    navigation.goBack();
  };
  // The promise of `load` isn't returned, because the return value is the place for a cleanup
  // function, as in `useImID`.
  useWhenFocused(() => {
    load();
  });

  // `request` is a function, so that nothing is sent before the person confirms. `title` follows
  // the spread and so wins over one in `config`. If no sheet is mounted, the call does nothing.
  const confirm = (config: ActionConfirmationConfig, request: () => PromiseLike<Outcome>, done: () => void) =>
    actionConfirmationBottomSheetRef.current?.open({
      ...config,
      title: name,
      onConfirm: async () => {
        // A falsy reply stands for a failure. `done` is then skipped, so a failed deletion keeps
        // the screen open.
        const reply = await withLoadingVeil(request, { errorIn: 'body' });
        if (reply) done();
        // After an error the change may still have been made: the reloaded details show it.
        else load();
      },
    });

  // The empty default lets details without a `manage` block render: both ads rows are left out,
  // and so is their section. The rest collected in `manage` is the section's own title and info.
  const renderDetails = ({
    manage: { add_to_active_ads: add, remove_from_active_ads: remove, ...manage } = {},
    delete_phone: deletion,
  }: ContactDetails) => (
    <NavBarScrollView
      showBack
      title={name}
      backgroundColor={colors.bgSecondary}
      contentContainerStyle={{ paddingTop: largeHeaderHeight + 20 }}
    >
      {(add?.visible || remove?.visible) && (
        <KSectionBlock
          title={manage.sectionTitle}
          titleType="h-md"
          titleComponentStyle={styles.title}
          description={manage.info}
          showDescriptionBelow
          noPadding
          noBorder
        >
          {add?.visible && (
            <Row
              title={add.title}
              color={colors.textBrand}
              onPress={() =>
                confirm(
                  {
                    description: t('add_to_active_ads_info'),
                    buttonText: t('add_to_active_ads_button'),
                    buttonType: 'secondary',
                  },
                  () => addToAds({ params }),
                  load,
                )
              }
            />
          )}
          {add?.visible && remove?.visible && <RowSeparator />}
          {remove?.visible && (
            <Row
              title={remove.title}
              color={colors.textError}
              onPress={() =>
                confirm(
                  {
                    description: t('remove_from_active_ads_info'),
                    buttonText: t('remove_from_active_ads_button'),
                    buttonType: 'error',
                  },
                  () => removeFromAds({ params }),
                  load,
                )
              }
            />
          )}
        </KSectionBlock>
      )}
      <KSectionBlock description={deletion?.info} showDescriptionBelow noPadding noBorder>
        <Row
          title={deletion?.title}
          color={deletion?.enabled ? colors.textError : colors.textDisabled}
          isDisabled={!deletion?.enabled}
          onPress={() =>
            confirm(
              {
                // Only phone numbers are blocked for a while.
                description: t(type === ContactType.PHONE ? 'delete_phone_info' : 'contact_delete_info'),
                buttonText: t('delete_phone_button'),
                buttonType: 'error',
              },
              () => deleteContact({ id: contact.id }),
              () => whenInFront(navigation, navigation.goBack),
            )
          }
        />
      </KSectionBlock>
    </NavBarScrollView>
  );

  // `refetch` has to come after the spread: it replaces the query's own with `load`, so that a
  // refetch from the page also goes through the refusal check.
  return (
    <RequestPage
      request={{ ...details, refetch: load }}
      title={name}
      noticeOf={({ error_msg }) => serverMessage(error_msg)}
    >
      {renderDetails}
    </RequestPage>
  );
}

type RowProps = { title?: string; color: string; isDisabled?: boolean; onPress: () => void };

/**
 * A disabled row ignores presses, so the confirmation for deleting can't open unless the details
 * enable it. Details without `delete_phone` leave the row disabled too.
 */
function Row({ title, color, isDisabled, onPress }: RowProps) {
  return (
    <Pressable accessibilityRole="button" disabled={isDisabled} onPress={onPress} style={styles.row}>
      <KText type="p-lg" style={{ color }}>
        {title}
      </KText>
    </Pressable>
  );
}

/**
 * A minimum height instead of a fixed one lets a row grow when its title wraps or the system font
 * is enlarged.
 */
const styles = StyleSheet.create({
  title: { fontWeight: '700' },
  row: { minHeight: 56, justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 14 },
});

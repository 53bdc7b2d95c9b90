/*
 * Loads the fields of a report form, lets people fill them in and sends the answers. The server's
 * rows decide which fields appear, and their names are the keys of the values, of the errors and
 * of the body that is sent. The answers live in kept state under a key for each ad, which sending
 * uses as well. A reply either marks errors in the form or brings a confirmation, which then takes
 * the place of the form.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet } from 'react-native';
import { useLazyGetReportItemInfoQuery, useReportItemMutation } from '@/api/endpoints/item';
import { hasError, readErrors } from '@/api/readErrors';
import { formRefusalOf } from '@/api/refusalOf';
import type { ReportItemReply, ReportItemRow } from '@/api/endpoints/ReportItemForm';
import { sendKept } from '@/forms/sendKept';
import { useKeptState } from '@/forms/useKeptState';
import { ListBox } from '@/frames/listBox/ListBox';
import type { ListBoxValue } from '@/frames/listBox/listBoxRows';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { NavigationTextButton } from '@/frames/header/NavigationTextButton';
import { RequestPage } from '@/frames/RequestPage';
import { SentPage } from '@/frames/SentPage';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useRequireLogin } from '@/routing/useRequireLogin';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { TextField } from '@/ui/fields/TextField';
import { getReportBody } from './getReportBody';

/** Tells the moderators what is wrong with an ad, in a form that the server describes. */
export default function ReportItemScreen() {
  // Used as the key below: when it changes, the form is mounted anew, so errors and a confirmation
  // don't pass from one person to the next.
  const person = useRequireLogin('ReportItemScreen', false);
  return <ReportForm key={person} />;
}

function ReportForm() {
  const { itemId } = useRouteParams<'ReportItemScreen'>();
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isLoggedIn = useIsLoggedIn();
  // The lazy query sends nothing until askForForm is called, which leaves the moment to the effect
  // below.
  const [askForForm, formReply] = useLazyGetReportItemInfoQuery();
  const [report] = useReportItemMutation();
  // One key for each ad, such as "report5" for the id 5, so that answers about one ad don't turn
  // up in the report of another. useKeptState and sendKept must get the same key.
  const keptAs = `report${itemId}`;
  // By field name. null stands for a choice that was taken back, and getReportBody leaves it out.
  const [values, setValues] = useKeptState<Record<string, ListBoxValue | null>>(keptAs, {});
  const [errors, setErrors] = useState<ReportItemReply['errors']>();
  // Empty until a report is accepted; any text here replaces the form for good, until the next
  // mount.
  const [confirmation, setConfirmation] = useState('');

  // Waits for the login and asks again when the ad or the login state changes.
  useEffect(() => {
    if (isLoggedIn) askForForm({ id: itemId });
  }, [askForForm, itemId, isLoggedIn]);

  // The first element of the reply holds the rows as an object, and its values give their order on
  // the page. Before the reply there are none.
  const rows = Object.values(formReply.data?.[0] ?? {});

  const submit = async () => {
    const body = getReportBody(itemId, values);
    const send = () => dispatch(sendKept(keptAs, () => report({ body })));
    // Without a reply the function stops here, so the answers and the earlier error marks stay as
    // they were.
    const reply = await withLoadingVeil(send, { errorOf: formRefusalOf });
    if (!reply) return;
    const [error] = readErrors(reply.errors);
    // Replaces the earlier errors as a whole, so fields that are now right lose their mark.
    setErrors(reply.errors);
    // The message shows just the first error, while hasError can mark each field concerned. A
    // confirmation counts only when there is no error.
    if (error) dispatch(openMessageOverlay({ ...error, type: 'error' }));
    else if (reply.message) setConfirmation(reply.message);
  };

  if (confirmation) return <SentPage message={confirmation} />;

  const renderRow = ({ name, type, label, data: options = {} }: ReportItemRow) => {
    // Builds on the current values, not on those of the render, so that two changes in quick
    // succession don't undo each other.
    const set = (value: ListBoxValue | null) => setValues((current) => ({ ...current, [name]: value }));
    if (type === 'radiogroup') {
      return (
        <SectionBlock key={name}>
          <ListBox options={options} selectedOption={values[name]} selectValue={set} />
        </SectionBlock>
      );
    }
    // The server's form also has a text field `your_comment`, which people aren't meant to fill in.
    if (type !== 'textarea' || name === 'your_comment') return null;
    // A missing or null value becomes an empty string, since String would otherwise write
    // "undefined" or "null" into the field.
    return (
      <SectionBlock key={name}>
        <TextField
          multiline
          noBorder
          autoCorrect
          label={label}
          value={String(values[name] ?? '')}
          onChangeText={set}
          error={hasError(errors, name)}
        />
      </SectionBlock>
    );
  };

  // `data` and `refetch` come after the spread so that they override those of the reply. A form
  // without rows counts as no data, so RequestPage isn't told to draw an empty form.
  return (
    <RequestPage
      request={{
        ...formReply,
        data: rows.length ? rows : undefined,
        refetch: () => askForForm({ id: itemId }),
      }}
    >
      {() => (
        <NavBarKeyboardAwareScrollView
          rightComponent={<NavigationTextButton label={t('send')} onPress={submit} />}
          keyboardShouldPersistTaps="handled"
          closeKeyboardOnScroll={false}
          enableResetScrollToCoords
          extraScrollHeight={Platform.OS === 'android' ? 80 : 60}
          contentContainerStyle={styles.content}
        >
          {rows.map(renderRow)}
        </NavBarKeyboardAwareScrollView>
      )}
    </RequestPage>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 200 } });

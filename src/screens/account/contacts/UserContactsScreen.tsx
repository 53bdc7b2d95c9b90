/*
 * Shows the contacts of the account section by section and opens another screen for each change;
 * nothing is edited here. The outer component loads the contacts, fetches them again on focus, and
 * goes back at once if a redirect after verification is pending. Once there is data, the inner
 * component turns it into sections: the e-mail address comes from the store, the phones and
 * messengers from the reply, and the flags from the registration info. A route parameter can
 * narrow the page to phone numbers.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useGetContactsQuery } from '@/api/endpoints/contacts';
import { type ContactEntry, type ContactsData, ContactType } from '@/api/endpoints/ContactsData';
import { useGetRegisterInfoQuery } from '@/api/endpoints/signIn';
import { layoutAnimate } from '@/common/layoutAnimate';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useNavBar } from '@/frames/useNavBar';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import { useOpenRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { invalidateUserData } from '@/store/invalidate';
import { clearRedirectAfterVerification } from '@/store/temporaryConfigSlice';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ContactRow } from './ContactRow';
import { ContactSection } from './ContactSection';
import EditContactIcon from './edit_contact.svg';

/** After the phones, in this order. */
const messengers = [
  { type: ContactType.WHATSAPP, title: 'WhatsApp' },
  { type: ContactType.VIBER, title: 'Viber' },
  { type: ContactType.SKYPE, title: 'Skype' },
];

/** The e-mail address, phone numbers and messengers of the account, and the way to change each. */
export default function UserContactsScreen() {
  const { colors } = useAppTheme();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // Reduced to a boolean, so that this selector causes a new render only when a redirect appears
  // or disappears, not when its value changes.
  const isVerified = useAppSelector(({ temporaryConfig }) => !!temporaryConfig.redirectAfterVerification);
  const request = useGetContactsQuery();

  useEffect(() => layoutAnimate(), []);

  // The screens opened from here change the contacts, so coming back needs a new request. It is
  // made before the early return and so runs in both cases.
  useWhenFocused(() => {
    request.refetch();
    // People who only came here to confirm a phone number are led back.
    if (!isVerified) return;
    // Cleared before going back: left in the store, it would send people away again the next time
    // this screen gets the focus.
    dispatch(clearRedirectAfterVerification());
    navigation.goBack();
  });

  // The address and the numbers may have been changed on another phone.
  useReturnToForeground(() => {
    // Until the first contacts have arrived, there is nothing on the screen that could be out of
    // date.
    if (request.data) invalidateUserData();
  });

  return (
    <RequestPage request={request} backgroundColor={colors.bgSecondary}>
      {(data) => <Contacts data={data} />}
    </RequestPage>
  );
}

function Contacts({ data }: { data: ContactsData }) {
  // `armenianOnly` and `returnTo` aren't used here, only passed on to the screen that adds a
  // number. Opened without parameters, the page isn't narrowed.
  const { po, armenianOnly = 0, returnTo } = useRouteParams<'UserContactsScreen'>() ?? {};
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { largeHeaderHeight } = useNavBar();
  const openRoute = useOpenRoute();
  const email = useAppSelector(({ user }) => user.email);
  // Only the flags need this. While it loads, or for a country code that it doesn't list, the row
  // is drawn without a flag.
  const { data: info } = useGetRegisterInfoQuery(undefined, { refetchOnMountOrArgChange: true });

  // `Number` lets the parameter be 1 or '1'. A missing one becomes NaN, which equals nothing, so
  // all sections stay.
  const isPhoneOnly = Number(po) === 1;
  // The types decide which phone and messenger sections appear, even if there is no contact in
  // them yet. Without the list, neither kind is drawn.
  const types = data.types ?? [];
  // If this is missing, the section holds just the row that adds a number. Otherwise that row
  // depends on the limit: with a `max` of 3, two numbers keep it and three remove it. A missing
  // `max` counts as 0, so then a list that is present, even an empty one, hides the row.
  const phones = data[ContactType.PHONE];
  const manage = (contact: ContactEntry, type: ContactType) =>
    openRoute('AuthNavigator', { screen: 'ManageContactScreen', params: { contact, type } });
  // Mode 1 changes an existing address, mode 2 adds the first one. The e-mail screen chooses its
  // title by it and sends it along with the request.
  const changeEmail = () =>
    openRoute('AuthNavigator', { screen: 'UserEmailChangeScreen', params: { mode: email ? 1 : 2 } });

  return (
    <NavBarKeyboardAwareScrollView
      backgroundColor={colors.bgSecondary}
      contentContainerStyle={[styles.content, { paddingTop: largeHeaderHeight + 30 }]}
    >
      {!isPhoneOnly && (
        <ContactSection title={t('email')}>
          {email ? (
            <ContactRow text={email} right={<EditContactIcon />} onPress={changeEmail} />
          ) : (
            <ContactRow text={t('add_email')} isAction onPress={changeEmail} />
          )}
        </ContactSection>
      )}
      {types.includes(ContactType.PHONE) && (
        <ContactSection title={t('phone_numbers')}>
          {phones?.map((phone) => (
            <ContactRow
              key={phone.id}
              flag={info?.countryList?.find(({ countryCode }) => countryCode === phone.country_code)?.flagIcon}
              text={`${phone.country_code} ${phone.contact}`}
              onPress={() => manage(phone, ContactType.PHONE)}
            />
          ))}
          {(!phones || phones.length < (data.params?.max ?? 0)) && (
            <ContactRow
              text={t('add_phone_number')}
              isAction
              right={null}
              onPress={() =>
                openRoute('AuthNavigator', {
                  screen: 'AddPhoneNumberScreen',
                  params: { number: '', armenianOnly, returnTo },
                })
              }
            />
          )}
        </ContactSection>
      )}
      {!isPhoneOnly &&
        messengers
          .filter(({ type }) => types.includes(type))
          .map(({ type, title }) => {
            // Only the first contact of a messenger is shown, and the row that adds one appears
            // only while there is none. The country code may be empty: the filter below then keeps
            // a stray space from the start of the text.
            const contact = data[type]?.[0];
            return (
              <ContactSection key={type} title={title}>
                {contact ? (
                  <ContactRow
                    text={[contact.country_code, contact.contact].filter(Boolean).join(' ')}
                    onPress={() => manage(contact, type)}
                  />
                ) : (
                  <ContactRow
                    text={t('add_phone_number')}
                    isAction
                    onPress={() =>
                      openRoute('AuthNavigator', {
                        screen: 'AddOtherContactScreen',
                        params: { type, navigationTitle: title },
                      })
                    }
                  />
                )}
              </ContactSection>
            );
          })}
    </NavBarKeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({ content: { gap: 24 } });

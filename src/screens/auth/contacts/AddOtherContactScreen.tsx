/*
 * Saves a contact of the `type` given by the route, then goes back. A Skype name is taken as
 * typed; a number is masked during typing, checked with `readPhoneNumber` and sent as digits. The
 * form therefore holds the masked text, and `clean` derives from it what is sent.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { useGetContactsQuery, useLazySaveOtherContactInfoQuery } from '@/api/endpoints/contacts';
import { ContactType } from '@/api/endpoints/ContactsData';
import type { ServerReply } from '@/api/replies';
import { useSettledSend } from '@/api/useSettledSend';
import { applyPhoneNumberMask, digitsOf, readPhoneNumber } from '@/common/phoneNumbers';
import { whenInFront } from '@/routing/whenInFront';
import { useRouteParams } from '@/routing/useRouteParams';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KInput } from '@/ui/fields/KInput';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ContactForm } from './ContactForm';
import { useForm } from '../useForm';

/**
 * A type without an entry gets `enter_phone_prompt`.
 */
const prompts: Record<string, string> = {
  [ContactType.SKYPE]: 'enter_skype_prompt',
  [ContactType.VIBER]: 'enter_viber_prompt',
  [ContactType.WHATSAPP]: 'enter_whatsapp_prompt',
};

/** Adds the user's own messenger contact to the account: a name for Skype, a number for the others. */
export default function AddOtherContactScreen() {
  const { type, navigationTitle } = useRouteParams<'AddOtherContactScreen'>();
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation();
  // `type` is converted for each use: to a number for comparing and for looking up contacts, to a
  // string for the request.
  const isName = Number(type) === ContactType.SKYPE;
  const title = isName ? navigationTitle : t('phone_number');
  // `(555) 01-00` becomes `5550100`, while a name stays unchanged.
  const clean = (text: string) => (isName ? text : digitsOf(text));
  const check = (text: string) => {
    // Comes first, so that an empty number is reported as required rather than invalid.
    // Punctuation without digits counts as empty too.
    if (!clean(text)) return 'required_field';
    return isName || readPhoneNumber(text) ? undefined : 'invalid_phone_number';
  };
  const { field, submit } = useForm({ contact: '' }, { contact: check });
  const contacts = useGetContactsQuery();
  const [saveContact] = useLazySaveOtherContactInfoQuery();
  const send = useSettledSend<string, ServerReply>(
    (text) => saveContact({ type: String(type), contact: text }),
    async () => {
      // Has three outcomes: `error` if the contacts can't be read, `data` if the contact is there,
      // and an empty object if it isn't.
      const { data, error } = await contacts.refetch();
      if (error) return { error };
      // This screen only opens for a messenger without a contact: if there is one now, it was saved.
      return data?.[Number(type) as ContactType]?.length ? { data: {} } : {};
    },
  );

  const save = () =>
    submit(async (typed) => {
      const reply = await withLoadingVeil(() => send(clean(typed.contact)), { errorIn: 'body' });
      // The settled reply `{}` is truthy and so leads back as well. Without a reply the screen
      // stays open with the typed text.
      if (reply) whenInFront(navigation, navigation.goBack);
    });

  // Taken out of the form once, because the input below wraps its `onChangeText` to apply the
  // mask.
  const contact = field('contact');

  return (
    <ContactForm
      title={title}
      description={t(prompts[type] ?? 'enter_phone_prompt')}
      buttonTitle={t('save')}
      onSubmit={save}
    >
      <KInput
        {...contact}
        onSend={save}
        onChangeText={(text) => contact.onChangeText(isName ? text : applyPhoneNumberMask(text))}
        type={isName ? 'primary' : 'phone'}
        inputProps={{
          keyboardType: isName ? 'default' : 'phone-pad',
          autoCapitalize: 'none',
          accessibilityLabel: title,
        }}
        inputStyle={{ backgroundColor: colors.bgPrimary, borderRadius: 20 }}
      />
    </ContactForm>
  );
}

/*
 * Runs server-described forms through loading, editing and saving on one page. A table pairs each
 * form with its read and send endpoints and the options in which it differs; the bubbles choose an
 * entry and HostedForm plays it. The schema comes from the query, useFormSave turns the entered
 * values into a body and posts it, and the reply is printed under the form. To add a form, add an
 * entry to the table.
 */
import { type ComponentProps, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { businessApi } from '@/api/endpoints/business';
import { companyVerificationApi } from '@/api/endpoints/companyVerification';
import type { FormSchema } from '@/api/endpoints/FormSchema';
import { resumeApi } from '@/api/endpoints/resume';
import type { ServerReply } from '@/api/replies';
import { getFormData } from '@/common/formData';
import { FormComponent } from '@/forms/FormComponent';
import { KFormComponent } from '@/forms/KFormComponent';
import { useFormSave } from '@/forms/useFormSave';
import { RequestContent } from '@/frames/RequestContent';
import type { RequestState } from '@/frames/requestStage';
import { LocationSelectorBottomSheet } from '@/screens/ad/places/LocationSelectorBottomSheet';
import { KActionButton } from '@/ui/buttons/KActionButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * Props of both form components, all optional, so one field of the table can serve either.
 */
type Look = Partial<ComponentProps<typeof KFormComponent> & ComponentProps<typeof FormComponent>>;
/**
 * Taken from getFormData's second parameter, so the encodings named below are checked against what
 * it accepts.
 */
type Writing = Parameters<typeof getFormData>[1];
/**
 * Endpoints differ in the argument they take. A function that takes some type is assignable to one
 * that takes never, so this one shape fits them all; the price is that callers must cast their
 * argument to never.
 */
type Query = { useQuery: (argument: never) => RequestState<FormSchema> };
/**
 * Uses never in the same way for the body that is sent. Only the first element of the pair, the
 * trigger, is described.
 */
type Mutation = {
  useMutation: () => readonly [(sent: never) => PromiseLike<{ data?: ServerReply; error?: unknown }>, ...unknown[]];
};

type Host = {
  read: Query;
  send: Mutation;
  writing?: Writing;
  /**
   * Overrides for useFormSave, spread after the defaults in HostedForm, so an entry here wins over
   * post, getBody or onSaved.
   */
  saving?: Partial<Parameters<typeof useFormSave>[0]>;
  look?: Look;
  /**
   * Chooses FormComponent; when left out, KFormComponent is used.
   */
  isOlder?: boolean;
};

const business = businessApi.endpoints;
const company = companyVerificationApi.endpoints;
const resume = resumeApi.endpoints;

/** Each screen's form, with what makes it differ. */
const hosts: Record<string, Host> = {
  'Business page': {
    read: business.getBusinessPageForm,
    send: business.setBusinessPageForm,
    writing: { encoding: 'page' },
    saving: { closesOnRefusal: true },
    look: {
      useLegacyApiForMap: true,
      showDescriptionBelow: true,
      isImageRemovalEnabled: true,
      formWrapperStyle: { gap: 20 },
    },
  },
  'Opening hours': {
    read: business.getBusinessHoursForm,
    send: business.setBusinessHoursForm,
    writing: { encoding: 'typed' },
    saving: { closesOnRefusal: true, errorTexts: { title: 'Error', body: 'Something went wrong' } },
    look: { formWrapperStyle: { gap: 26, paddingTop: 20 } },
  },
  'Ad pages': {
    read: business.getBusinessAdPagesForm,
    send: business.setBusinessAdPagesForm,
    writing: { encoding: 'plain' },
    saving: { closesOnRefusal: true },
    look: { titleComponentStyle: { marginTop: 12 }, formWrapperStyle: { gap: 12 } },
  },
  'Business information': {
    read: business.getBusinessInfoForm,
    send: business.setBusinessInfoForm,
    writing: { encoding: 'plain' },
    saving: { closesOnRefusal: true },
    look: { useLegacyApiForMap: true },
    isOlder: true,
  },
  'Company information': {
    read: company.getCompanyVerificationInformationForm,
    send: company.setCompanyVerificationInformationForm,
    writing: { encoding: 'blank' },
    look: {
      fieldLinks: { operational_address: { sourceField: 'legal_address', checkboxLabel: 'Same as legal address' } },
      formWrapperStyle: { gap: 20 },
    },
  },
  'Company documents': {
    read: company.getCompanyVerificationDocumentsForm,
    send: company.setCompanyVerificationDocumentsForm,
    writing: { encoding: 'blank' },
    look: { showDescriptionBelow: true, formWrapperStyle: { gap: 20 } },
  },
  Employer: {
    read: resume.getEmployerInfoForm,
    send: resume.sendEmployerInfoForm,
    look: { textAreaMaxHeight: 300 },
    isOlder: true,
  },
  'Work experience': {
    read: resume.getResumeEditWorkExperienceForm,
    send: resume.setResumeEditWorkExperienceForm,
    look: { textAreaScrollEnabled: false },
    isOlder: true,
  },
};

/** Plays host to the forms that the server describes. */
export default function FormSection() {
  // Must be a key of hosts, since its entry is spread into HostedForm. The bubbles can only set
  // such keys, as they are made from the same table.
  const [name, setName] = useState('Business page');

  return (
    <View style={{ gap: 12 }}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {Object.keys(hosts).map((title) => (
          <KActionButton
            key={title}
            type="buble"
            title={title}
            isSelected={title === name}
            onPress={() => setName(title)}
          />
        ))}
      </View>
      <HostedForm key={name} {...hosts[name]} />
      <LocationSelectorBottomSheet />
    </View>
  );
}

/**
 * The parent gives this component the form's name as its key, so choosing another form mounts a
 * new one. That clears the saved reply and the form's state, and it also keeps the hooks of one
 * endpoint from being swapped for another's between renders of the same component.
 */
function HostedForm({ read, send, writing, saving, look, isOlder }: Host) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const request = read.useQuery({} as never);
  const [post] = send.useMutation();
  const [saved, setSaved] = useState('');
  // On saving, getBody encodes the values, post sends them wrapped in { body }, and onSaved keeps
  // the reply as text. Hosts without a writing entry, such as Employer, pass undefined on to
  // getFormData.
  const form = useFormSave({
    post: (body) => post({ body } as never),
    getBody: (values) => getFormData(values, writing),
    onSaved: (reply) => setSaved(JSON.stringify(reply)),
    ...saving,
  });
  // Props are applied in the order form, look, data and buttonLabel, so look can override what
  // useFormSave returned, but not the schema or the label.
  const Form = isOlder ? FormComponent : KFormComponent;

  return (
    <View style={{ marginHorizontal: -20, backgroundColor: colors.bgSecondary, paddingVertical: 20 }}>
      <RequestContent request={request}>
        {(data) => <Form {...form} {...look} data={data} buttonLabel={t('save')} />}
      </RequestContent>
      {!!saved && <KText style={{ color: colors.text100, padding: 20 }}>Saved: {saved}</KText>}
    </View>
  );
}

/*
 * Shows the view that belongs to the current stage of `useImID`: the form, a spinner while the
 * number is being sent, or the outcome, which also covers the wait for the phone. The number and
 * its country are collected here and handed to `submit`; from then on the hook moves the stages
 * on. The consent sheet is mounted at every stage, because the hook opens it through the ref once
 * the outcome is in.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetImIDLoginFormQuery } from '@/api/endpoints/signIn';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { ImIDForm } from './ImIDForm';
import { ImIDOutcome } from './ImIDOutcome';
import { PhoneField } from '../PhoneField';
import { useForm } from '../useForm';
import { useImID } from './useImID';
import { useCountryChoice } from '../usePhoneCountry';
import {
  VerificationSuggestionBottomSheet,
  type VerificationSuggestionHandle,
} from './VerificationSuggestionBottomSheet';

/** Signs in with the identity service imID, or has the identity of an account verified there. */
export default function PartnerLoginScreen() {
  const { t } = useTranslation();
  const consentSheet = useRef<VerificationSuggestionHandle>(null);
  const { stage, isVerification, submit, tryAgain } = useImID(consentSheet);
  // The form is fetched anew on mount even if the cache has one, and the optional chain copes with
  // a reply that has no phone data.
  const country = useCountryChoice(
    useGetImIDLoginFormQuery(undefined, { refetchOnMountOrArgChange: true }),
    ({ formData }) => formData?.[0]?.phone?.data,
  );
  const form = useForm({ phoneInput: '' }, { phoneInput: country.checkNumber });

  // Goes through `whenKnown`, since the check of the number and the request both depend on the
  // country.
  const send = () =>
    country.whenKnown(() => form.submit(({ phoneInput }) => void submit(phoneInput, country.countryCode)));

  // While the country is missing, the button can be pressed even with an untouched field, so that
  // the press reaches `whenKnown`. Changing the country empties the number, which was typed for
  // the previous one.
  return (
    <NavBarModalBaseView>
      {stage.name === 'form' && (
        <ImIDForm isVerification={isVerification} isDisabled={!form.isDirty && !country.isMissing} onSubmit={send}>
          <PhoneField
            {...form.field('phoneInput')}
            onSend={send}
            label={t('phone_number')}
            choice={country}
            onCountryChange={() => form.reset({ phoneInput: '' })}
          />
        </ImIDForm>
      )}
      {stage.name === 'sending' && (
        <View style={styles.spinner}>
          <KActivityIndicator />
        </View>
      )}
      {(stage.name === 'waiting' || stage.name === 'ended') && (
        <ImIDOutcome {...stage} isWaiting={stage.name === 'waiting'} onTryAgain={tryAgain} />
      )}
      <VerificationSuggestionBottomSheet ref={consentSheet} />
    </NavBarModalBaseView>
  );
}

const styles = StyleSheet.create({ spinner: { flex: 1, alignItems: 'center', justifyContent: 'center' } });

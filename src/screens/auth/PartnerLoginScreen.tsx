/*
 * Shows one view at a time, chosen by the `stage` from `useImID`: the form, a spinner while
 * sending, or the outcome, which serves both `waiting` and `ended`. The queried country list goes
 * through `useCountryChoice`, which gives the check for the number and the country code sent with
 * it. The consent sheet is rendered at every stage, so that `useImID` can reach it through the
 * ref.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetImIDLoginFormQuery } from '@/api/endpoints/signIn';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { ImIDForm } from './ImIDForm';
import { ImIDOutcome } from './ImIDOutcome';
import { translated } from './translated';
import { useForm } from './useForm';
import { useImID } from './useImID';
import { useCountryChoice } from './usePhoneCountry';
import { VerificationSuggestionBottomSheet, type VerificationSuggestionHandle } from './VerificationSuggestionBottomSheet';

/** Signs in with the identity service imID, or has the identity of an account verified there. */
export default function PartnerLoginScreen() {
  const { t } = useTranslation();
  const consentSheet = useRef<VerificationSuggestionHandle>(null);
  const { stage, isVerification, submit, tryAgain } = useImID(consentSheet);
  // Asks the server again on each mount instead of relying on a cached list. The rest of the query
  // result goes into `useCountryChoice` together with the countries.
  const { data, ...list } = useGetImIDLoginFormQuery(undefined, { refetchOnMountOrArgChange: true });
  const { countries, country, countryCode, pickCountry, checkNumber, isMissing, load } = useCountryChoice({
    ...list,
    countries: data?.formData?.[0]?.phone?.data,
  });
  const form = useForm({ phoneInput: '' }, { phoneInput: checkNumber });

  // If the countries are missing, the button works even with an empty form: a press then calls
  // `load` instead of submitting.
  return (
    <NavBarModalBaseView>
      {stage.name === 'form' && (
        <ImIDForm
          field={{
            ...translated(t, form.field('phoneInput')),
            countryOptions: countries,
            defaultCountry: country,
            onCountrySelect: (next) => {
              pickCountry(next);
              form.reset({ phoneInput: '' });
            },
          }}
          isVerification={isVerification}
          isDisabled={!form.isDirty && !isMissing}
          onSubmit={() => (isMissing ? load() : form.submit(({ phoneInput }) => void submit(phoneInput, countryCode)))}
        />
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

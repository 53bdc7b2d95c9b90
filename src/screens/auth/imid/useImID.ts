/*
 * Takes an imID attempt from the phone number to the session and reports its progress as a stage.
 * `submit` sends the number, polls with the returned id while the person confirms on the phone,
 * and on success either finishes the sign-in or first opens the consent sheet. The controller in
 * `attempt` marks whether the attempt still counts: `submit` checks its signal after each wait, so
 * an attempt that was given up changes nothing more.
 */
import { useNavigation } from '@react-navigation/native';
import { type RefObject, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { reloadQuery } from '@/api/reloadQuery';
import type { ImIDResultReply } from '@/api/endpoints/ImIDReplies';
import {
  signInApi,
  useSetImIDConsentMutation,
  useSetImIDLoginFormMutation,
  useSetImIDVerificationFormMutation,
} from '@/api/endpoints/signIn';
import { serverMessage } from '@/api/serverMessage';
import { ImIDConsentAction, ImIDResult } from '@/common/enums';
import type { Navigation } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { setUserData, type UserState } from '@/store/userSlice';
import { finishSignIn } from '../signIn/finishSignIn';
import { pollImID } from './pollImID';
import type { VerificationSuggestionHandle } from './VerificationSuggestionBottomSheet';

/** In ms: the spinner stays this long after the server has accepted the consent. */
const AFTER_CONSENT = 1000;

/**
 * The fields of `waiting` and `ended` are named like the props of `ImIDOutcome`, into which the
 * screen spreads the stage.
 */
type ImIDStage =
  | { name: 'form' | 'sending' }
  /** The person confirms on the phone. */
  | { name: 'waiting'; message?: string }
  | { name: 'ended'; result?: ImIDResult; message?: string };

const form: ImIDStage = { name: 'form' };

function createBody(fields: Record<string, string>) {
  const body = new FormData();
  for (const [name, value] of Object.entries(fields)) body.append(name, value);
  return body;
}

/** Signs people in through imID, or has it verify the identity of an account. One attempt at a time. */
export function useImID(consentSheet: RefObject<VerificationSuggestionHandle | null>) {
  const { originalRoute } = useRouteParams<'PartnerLoginScreen'>() ?? {};
  const { t } = useTranslation();
  const navigation = useNavigation<Navigation>();
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(({ user }) => !!user.userToken);
  // A session is enough to make this a verification; without one, the route has to say so. The
  // choice decides both which form is sent and which result is polled.
  const isVerification = isSignedIn || !!originalRoute?.isVerificationFlow;
  const [sendLoginForm] = useSetImIDLoginFormMutation();
  const [sendVerificationForm] = useSetImIDVerificationFormMutation();
  const [sendConsent] = useSetImIDConsentMutation();
  const [stage, setStage] = useState(form);
  const attempt = useRef<AbortController>(undefined);

  // The abort is what makes a new attempt possible, since `submit` does nothing while the current
  // controller is live.
  const startOver = () => {
    attempt.current?.abort();
    setStage(form);
  };

  useWhenFocused(() => {
    startOver();
    return () => attempt.current?.abort();
  });

  // Called without a session after an accepted consent, because the user data is already in the
  // store by then.
  const finish = (session: Partial<UserState> = {}) => finishSignIn(navigation, { session, originalRoute });

  const askForConsent = ({ user }: ImIDResultReply) => {
    // `isStored` tells `onLeave` whether there is a session to go on with. `isAnswered` makes
    // further presses do nothing; only a failed acceptance releases it.
    let isStored = false;
    let isAnswered = false;

    const accept = async () => {
      if (isAnswered) return;
      isAnswered = true;
      consentSheet.current?.showLoading();
      // The session has to be stored first, since the consent is sent with its token.
      if (user) dispatch(setUserData(user));
      // From here on, leaving the sheet finishes the sign-in instead of starting over, even if the
      // consent then fails.
      isStored = !!user;
      const { data } = await sendConsent({ body: createBody({ action: ImIDConsentAction.ACCEPT }) });
      if (!data || data.error) {
        const title = serverMessage(data?.error) || t('server_error');
        dispatch(openMessageOverlay({ title, type: 'error' }));
        consentSheet.current?.hideLoading();
        isAnswered = false;
        return;
      }
      if (data.user) dispatch(setUserData(data.user));
      // The spinner covers the pause, and the sheet closes only after `finish` has been called.
      setTimeout(() => {
        finish();
        consentSheet.current?.close();
      }, AFTER_CONSENT);
    };

    const decline = () => {
      if (isAnswered) return;
      isAnswered = true;
      consentSheet.current?.showLoading();
      sendConsent({ body: createBody({ action: ImIDConsentAction.DECLINE }) });
      if (user) finish(user);
      consentSheet.current?.close();
    };

    consentSheet.current?.open({
      onConfirm: accept,
      onCancel: decline,
      onLeave: () => (isStored ? finish() : startOver()),
    });
  };

  // Missing data is passed on as it is: `pollImID` takes it for a lost request and asks again.
  const ask = async (correlationId: string) => {
    const { getImIDResult, getImIDVerificationResult } = signInApi.endpoints;
    const result = isVerification ? getImIDVerificationResult : getImIDResult;
    const { data } = await dispatch(reloadQuery(result, { corr_id: correlationId }));
    return data;
  };

  const submit = async (phone: string, countryCode: string) => {
    // An attempt that has ended also counts as running until `startOver` or the loss of focus
    // aborts it.
    const isRunning = attempt.current && !attempt.current.signal.aborted;
    if (isRunning) return;
    attempt.current = new AbortController();
    // Taken out of the ref now, because a later attempt puts another controller there and this one
    // has to watch its own signal.
    const { signal } = attempt.current;
    setStage({ name: 'sending' });
    const send = isVerification ? sendVerificationForm : sendLoginForm;
    // Spaces and hyphens are removed from the number, so '91 12-34-56' is sent as '91123456'.
    const { data } = await send({
      body: createBody({
        form0_form_visited: '1',
        _form_action: 'Submit',
        phone: phone.replace(/[\s-]/g, ''),
        phone_prefsel: countryCode,
      }),
    });
    if (signal.aborted) return;

    const { message, authResult, correlationId, errors } = data?.formData ?? {};
    const isUnderWay = authResult === ImIDResult.Processing;
    // A message with a final result takes precedence over an error for the phone field and is
    // shown as the outcome. An error without such a result leads back to the form.
    const isOutcome = !!message && !!authResult && !isUnderWay;
    if (errors?.phone && !isOutcome) {
      startOver();
      dispatch(openMessageOverlay({ title: errors.phone.label, body: errors.phone.message, type: 'error' }));
      return;
    }
    // Without an id there is nothing to poll for. A failed request ends here too, with no result,
    // and so looks like a general failure.
    if (!isUnderWay || !correlationId) return setStage({ name: 'ended', result: authResult, message });

    setStage({ name: 'waiting', message });
    const outcome = await pollImID(() => ask(correlationId), signal);
    if (signal.aborted) return;
    const { authResult: result, resultLabel, authResultLabel, needsConsentModal, user } = outcome ?? {};
    setStage({ name: 'ended', result, message: resultLabel || authResultLabel });
    // An undefined outcome has already set the stage to `ended` without a result, so there is
    // nothing left to do.
    if (!outcome || result !== ImIDResult.Success) return;
    if (needsConsentModal) askForConsent(outcome);
    else if (user) finish(user);
  };

  return { stage, isVerification, submit, tryAgain: startOver };
}

import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSetImIDConsentMutation } from '@/api/endpoints/signIn';
import { useVerifyUserMutation } from '@/api/endpoints/user';
import { serverMessage } from '@/api/serverMessage';
import { ImIDConsentAction, ImIDVerificationStatus } from '@/common/enums';
import { getIdentityKit, type IdentityResult } from '@/platform/identityKit';
import { openIdentitySheet } from '@/screens/ad/people/openIdentitySheet';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { invalidateUserData } from '@/store/invalidate';
import { getUserId, setUserData } from '@/store/userSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';

const formOf = (name: string, value: string) => {
  const form = new FormData();
  form.append(name, value);
  return form;
};

/** The server wants a missing value as a field of the type "null". */
const writeResult = ({ status, fields }: IdentityResult) =>
  JSON.stringify({
    status,
    fields: Object.fromEntries(Object.entries(fields).map(([name, field]) => [name, field ?? { type: 'null' }])),
  });

/** What a press on the profile's verification rows does. */
export function useVerifications(reload: () => Promise<void>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => getUserId(user));
  const [sendResult] = useVerifyUserMutation();
  const [sendConsent] = useSetImIDConsentMutation();
  const [identityError, setIdentityError] = useState('');
  const askForProof = getIdentityKit();

  const proveIdentity =
    askForProof &&
    (async () => {
      const result = await askForProof(String(userId ?? ''));
      if (!result) return;
      // The profile shows the server's decision. An error is shown only if the result couldn't be sent.
      const send = async () => {
        const outcome = await sendResult({ body: formOf('data', writeResult(result)) });
        await reload();
        return outcome;
      };
      await withLoadingVeil(send, { errorOf: () => undefined });
    });

  /** Allows the identity service to share the person's data with the marketplace. */
  const giveImIDConsent = async () => {
    const send = async () => {
      const outcome = await sendConsent({ body: formOf('action', ImIDConsentAction.ACCEPT) });
      if (outcome.data?.user) dispatch(setUserData(outcome.data.user));
      // Even without an answer, the consent may have arrived.
      invalidateUserData();
      await reload();
      return outcome;
    };
    const reply = await withLoadingVeil(send, {
      errorOf: ({ user, message }) => (user || serverMessage(message) ? undefined : t('something_went_wrong')),
    });
    if (reply && !reply.user) setIdentityError(serverMessage(reply.message));
  };

  return {
    /** The identity service's error message, shown in place of the profile. */
    identityError,
    /** Missing in builds without the identity SDK. */
    proveIdentity,
    activateIdentity: (step?: ImIDVerificationStatus) => {
      if (step === ImIDVerificationStatus.ACTIVATE) void giveImIDConsent();
      if (step === ImIDVerificationStatus.VERIFY) openIdentitySheet();
    },
  };
}

export type Verifications = ReturnType<typeof useVerifications>;

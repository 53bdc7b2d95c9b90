/*
 * Confirms a phone number if `ActionType` is `add`, otherwise an e-mail address. `CodeStep` calls
 * `check`, which sends the code through `confirm`; a successful reply goes to `applyConfirmation`,
 * which updates the cached data and the store and then closes the stack. The second function given
 * to `useSettledSend` finds out from the server whether a phone number was added.
 */
import {
  useGetContactsQuery,
  useLazyAddConfirmPhoneNumberQuery,
  useLazyChangeEmailSendCodeQuery,
  useLazyChangeEmailVerifyCodeQuery,
  useLazyConfirmPhoneCodeQuery,
} from '@/api/endpoints/contacts';
import { appApi } from '@/api/endpoints/app';
import { ContactType } from '@/api/endpoints/ContactsData';
import { reloadQuery } from '@/api/reloadQuery';
import { refusalOf } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';
import { useSettledSend } from '@/api/useSettledSend';
import { digitsOf } from '@/common/phoneNumbers';
import { useNestedNavigation } from '@/frames/useNestedNavigation';
import { useRouteParams } from '@/routing/useRouteParams';
import { setAppDataUserVerified } from '@/store/appSlice';
import { useAppDispatch } from '@/store/hooks';
import { invalidateUserData } from '@/store/invalidate';
import { setRedirectAfterVerification } from '@/store/temporaryConfigSlice';
import { setUserData } from '@/store/userSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { CodeStep } from './CodeStep';

/** Takes the code that confirms a new phone number or a new e-mail address of the account. */
export default function ConfirmContactScreen() {
  const { ActionType, phone, email = '', returnTo } = useRouteParams<'ConfirmContactScreen'>();
  const dispatch = useAppDispatch();
  const { dismissStack } = useNestedNavigation();
  const [confirmPhone] = useLazyConfirmPhoneCodeQuery();
  const [confirmEmail] = useLazyChangeEmailVerifyCodeQuery();
  const [sendToPhone] = useLazyAddConfirmPhoneNumberQuery();
  const [sendToEmail] = useLazyChangeEmailSendCodeQuery();
  const isPhone = ActionType === 'add';
  // Skipped for an e-mail address. RTK Query can't refetch a query that never started, so
  // `refetch` below must stay behind the `isPhone` check.
  const contacts = useGetContactsQuery(undefined, { skip: !isPhone });

  const confirm = useSettledSend<string, ServerReply>(
    (code) => (isPhone ? confirmPhone({ code }) : confirmEmail({ code, mode: 1 })),
    async () => {
      // A new e-mail address can't be looked up: the contacts don't include it.
      if (!isPhone) return {};
      const { data, error } = await contacts.refetch();
      if (error) return { error };
      // Compares digits alone, since the two sides may be written differently: `+1` with `555
      // 0100` and the route's `+1 555 0100` both become `15550100`.
      const isAdded = data?.[ContactType.PHONE]?.some(
        ({ country_code: code, contact }) => digitsOf(`${code}${contact}`) === digitsOf(phone ?? ''),
      );
      if (!isAdded) return {};
      // The contacts show that the number was added but don't hold the verification flags. Those
      // come from a fresh `getAppInit`, and `ok: 1` makes `check` treat the result like a direct
      // success.
      const { data: appInit, error: failure } = await dispatch(reloadQuery(appApi.endpoints.getAppInit, {}));
      const { userVerified, userVerifiedToAddPost } = appInit ?? {};
      return failure ? { error: failure } : { data: { ok: 1, userVerified, userVerifiedToAddPost } };
    },
  );

  const applyConfirmation = ({ userVerified, userVerifiedToAddPost }: ServerReply) => {
    invalidateUserData();
    // A flag that the reply leaves out is undefined and must not overwrite the known value, here
    // or in the cache below.
    if (userVerified !== undefined) dispatch(setAppDataUserVerified(userVerified));
    // Both cache entries of `getAppInit`: the screens use one, the messages badge the other.
    for (const argument of [{}, undefined]) {
      dispatch(
        appApi.util.updateQueryData('getAppInit', argument, (appInit) => {
          if (!appInit) return appInit;
          if (userVerified !== undefined) appInit.userVerified = userVerified;
          if (userVerifiedToAddPost !== undefined) appInit.userVerifiedToAddPost = Boolean(userVerifiedToAddPost);
        }),
      );
    }
    if (!isPhone) dispatch(setUserData({ email }));
    // `dismissStack` runs first, and the redirect is stored only if it returns something truthy
    // and the route named a screen to return to.
    if (dismissStack() && returnTo) dispatch(setRedirectAfterVerification(returnTo));
  };

  const check = async (code: string) => {
    // A refused code is reported below the field, not in an error box.
    const reply = await withLoadingVeil(() => confirm(code), { errorOf: () => undefined });
    // `undefined` leaves the digits in the field, while `false` on the next line makes `CodeStep`
    // clear them and show the error.
    if (!reply) return undefined;
    if (refusalOf(reply)) return false;
    if (reply.ok || reply.success === 1) applyConfirmation(reply);
    return true;
  };

  const resend = () => {
    // Takes apart what `AddPhoneNumberScreen` joined: `+1 555 0100` gives the prefix `+1` and the
    // number `555 0100`. Without a space there is no second part, and the whole text is sent as
    // the number too.
    const [prefix, ...number] = (phone ?? '').trim().split(/ +/);
    return isPhone
      ? sendToPhone({ prefix, number: number.join(' ') || prefix })
      : sendToEmail({ email, mode: 1, resend: true });
  };

  return <CodeStep phone={isPhone ? phone : undefined} email={email} check={check} resend={resend} showClose={false} />;
}

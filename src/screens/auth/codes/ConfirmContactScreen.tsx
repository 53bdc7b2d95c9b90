import {
  useLazyAddConfirmPhoneNumberQuery,
  useLazyChangeEmailSendCodeQuery,
  useLazyChangeEmailVerifyCodeQuery,
  useLazyConfirmPhoneCodeQuery,
} from '@/api/endpoints/contacts';
import { appApi } from '@/api/endpoints/app';
import type { ServerReply } from '@/api/replies';
import { serverMessage } from '@/api/serverMessage';
import { useNestedNavigation } from '@/frames/useNestedNavigation';
import { useRouteParams } from '@/routing/useRouteParams';
import { setAppDataUserVerified } from '@/store/appSlice';
import { useAppDispatch } from '@/store/hooks';
import { invalidateUserData } from '@/store/invalidate';
import { setRedirectAfterVerification } from '@/store/temporaryConfigSlice';
import { setUserData } from '@/store/userSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { CodeStep } from './CodeStep';

const refusalOf = ({ message, error_msg }: ServerReply) => serverMessage(message) || serverMessage(error_msg);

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

  const takeOver = ({ userVerified, userVerifiedToAddPost }: ServerReply) => {
    invalidateUserData();
    if (userVerified !== undefined) dispatch(setAppDataUserVerified(userVerified));
    // The screens read one copy of the record, the messages badge the other.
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
    if (dismissStack() && returnTo) dispatch(setRedirectAfterVerification(returnTo));
  };

  const check = async (code: string) => {
    const reply = await withLoadingVeil(() => (isPhone ? confirmPhone({ code }) : confirmEmail({ code, mode: 1 })), {
      // A refused code is told beside the field.
      errorOf: () => undefined,
    });
    if (!reply) return undefined;
    if (reply.error_msg) return false;
    if (reply.ok || reply.success === 1) takeOver(reply);
    return true;
  };

  const resend = async () => {
    const [prefix, ...number] = (phone ?? '').trim().split(/ +/);
    const reply = await withLoadingVeil(
      () =>
        isPhone
          ? sendToPhone({ prefix, number: number.join(' ') || prefix })
          : sendToEmail({ email, mode: 1, resend: true }),
      { errorOf: refusalOf },
    );
    return !!(reply?.hash || reply?.verify);
  };

  return <CodeStep phone={isPhone ? phone : undefined} email={email} check={check} resend={resend} showClose={false} />;
}

/*
 * Signs in with one of the sample accounts, or out, and shows who is signed in. The reply to the
 * login goes into the user slice, and the text at the top reads that same slice, so it changes
 * without any state of its own.
 */
import { View } from 'react-native';
import { useLoginByEmailMutation } from '@/api/endpoints/signIn';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { resetUserData, setUserData } from '@/store/userSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** The accounts of the local marketplace. */
const accounts = {
  'Private person': { email: 'ani@kelvo.example', password: 'ani-local' },
  Professional: { email: 'aram@kelvo.example', password: 'aram-local' },
  Business: { email: 'auto@kelvo.example', password: 'auto-local' },
};

export default function SessionSection() {
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.user);
  const [login] = useLoginByEmailMutation();

  // All entries of `accounts` have the same shape, so the type of 'Business' stands for each of
  // them.
  const signIn = async (account: (typeof accounts)['Business']) => {
    const reply = await withLoadingVeil(() => login({ ...account, twoFactor: false }));
    // A falsy reply leaves the store as it was, so a user who is already signed in stays signed
    // in.
    if (reply) dispatch(setUserData(reply));
  };

  return (
    <View style={{ gap: 12 }}>
      <KText type="p-md" style={{ color: colors.text100 }}>
        {user.userToken ? `Signed in: ${user.name}` : 'Signed out'}
      </KText>
      {Object.entries(accounts).map(([title, account]) => (
        <KButton key={title} type="secondary" title={title} onPress={() => signIn(account)} />
      ))}
      <KButton type="tertiary" title="Sign out" onPress={() => dispatch(resetUserData())} />
    </View>
  );
}

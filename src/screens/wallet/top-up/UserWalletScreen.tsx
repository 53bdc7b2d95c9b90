/*
 * Shows the top-up form as a full screen; taps reach its buttons even while the keyboard is open.
 */
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { UserWalletComponent } from './UserWalletComponent';

const UserWalletScreen = () => (
  <NavBarKeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ flexGrow: 1 }}>
    <UserWalletComponent />
  </NavBarKeyboardAwareScrollView>
);

export default UserWalletScreen;

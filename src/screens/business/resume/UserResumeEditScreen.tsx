/*
 * Loads the resume of the logged-in user and shows it with the controls to change it. No
 * `updateFct` is passed on, so `onChange` does nothing here and changes have to arrive through the
 * query.
 */
import { useGetResumeQuery } from '@/api/endpoints/resume';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { UserResumeComponent } from './UserResumeComponent';

/** The person's own resume. */
export default function UserResumeEditScreen() {
  const { colors } = useAppTheme();
  const userId = useAppSelector(({ user }) => getUserId(user)) ?? '';
  // The store supplies the id, so this route needs no params, unlike `UserResumeViewScreen`.
  const request = useGetResumeQuery({ userId });

  return (
    <RequestPage request={request} keepsContent={false} backgroundColor={colors.bgSecondary}>
      {(data) => (
        <NavBarKeyboardAwareScrollView backgroundColor={colors.bgSecondary} keyboardShouldPersistTaps="handled">
          <UserResumeComponent data={data} editable />
        </NavBarKeyboardAwareScrollView>
      )}
    </RequestPage>
  );
}

import { resumeApi, useGetResumeQuery } from '@/api/endpoints/resume';
import { fresh } from '@/api/fresh';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { UserResumeComponent } from './UserResumeComponent';

/** The person's own resume. */
export default function UserResumeEditScreen() {
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => getUserId(user)) ?? '';
  const request = useGetResumeQuery({ userId });

  /** A change may be through only after this screen was left. */
  const readAgain = () => void dispatch(resumeApi.endpoints.getResume.initiate({ userId }, fresh));

  return (
    <RequestPage request={request} backgroundColor={colors.bgSecondary}>
      {(data) => (
        <NavBarKeyboardAwareScrollView backgroundColor={colors.bgSecondary} keyboardShouldPersistTaps="handled">
          <UserResumeComponent data={data} editable updateFct={readAgain} />
        </NavBarKeyboardAwareScrollView>
      )}
    </RequestPage>
  );
}

import { resumeApi, useGetResumeQuery } from '@/api/endpoints/resume';
import { readAfresh } from '@/api/readAfresh';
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
  const readAgain = () => void dispatch(readAfresh(resumeApi.endpoints.getResume, { userId }));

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

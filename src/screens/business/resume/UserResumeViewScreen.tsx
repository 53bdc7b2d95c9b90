/*
 * Loads the resume of the user named in the route and shows it read-only.
 */
import { useGetResumeQuery } from '@/api/endpoints/resume';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { UserResumeComponent } from './UserResumeComponent';

/** A person's resume, without buttons to edit it. */
export default function UserResumeViewScreen() {
  const { userId = '' } = useRouteParams<'UserResumeViewScreen'>();
  const { colors } = useAppTheme();
  const request = useGetResumeQuery({ userId });

  // Without `editable`, `UserResumeComponent` leaves out the links and swipe buttons, and types
  // without entries don't appear at all.
  return (
    <RequestPage request={request}>
      {(data) => (
        <NavBarScrollView backgroundColor={colors.bgSecondary}>
          <UserResumeComponent data={data} />
        </NavBarScrollView>
      )}
    </RequestPage>
  );
}

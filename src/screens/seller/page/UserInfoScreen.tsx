import { useState } from 'react';
import { RequestPage } from '@/frames/RequestPage';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppSelector } from '@/store/hooks';
import { isOneself } from '@/store/userSlice';
import { OrdinaryPage } from './OrdinaryPage';
import { PremiumPage } from './PremiumPage';
import { useUserInfoPage } from './useUserInfoPage';

/** A person or a business as a seller, with their ads. */
export default function UserInfoScreen() {
  const { id, user, srt } = useRouteParams<'UserInfoScreen'>();
  const [linkedSort, setLinkedSort] = useState(srt);
  const isBusinessUser = !!user.isBusinessUser;

  // Opened again without a sort order, the page stays as it was.
  if (srt !== undefined && srt !== linkedSort) setLinkedSort(srt);

  return (
    <SellerPage
      key={`${isBusinessUser}${linkedSort}`}
      id={id}
      isBusinessUser={isBusinessUser}
      linkedSort={linkedSort}
    />
  );
}

function SellerPage(params: Parameters<typeof useUserInfoPage>[0]) {
  const page = useUserInfoPage(params);
  const { list, reply } = page;
  // The server knows no such seller; it may send a message that says why.
  const isNobody = !!reply && !reply.user && !list.rows.length;
  const hasFailed = list.hasFailed || (isNobody && !reply.message);
  const isOwnPage = useAppSelector(({ user }) => isOneself(user, reply?.user?.id));

  return (
    <RequestPage
      request={{ data: hasFailed ? undefined : reply, isFetching: !hasFailed, refetch: list.retry }}
      noticeOf={({ message }) => isNobody && message}
    >
      {({ user, options }) => {
        const Page = Number(user?.avatar_type) === 1 ? PremiumPage : OrdinaryPage;
        return <Page page={page} user={user} userId={user?.id ?? params.id} isOwnPage={isOwnPage} options={options} />;
      }}
    </RequestPage>
  );
}

import type { UserState } from '@/store/userSlice';

type Viewer = Partial<Pick<UserState, 'imID_data' | 'isVerified' | 'verification_status'>>;

/**
 * What the dialog about somebody's verified mark offers the viewer, who may not have one yet: a sign-in with the identity
 * service, or the settings where a verification that was already made there is put on show.
 */
export function generateModalFooterConfig({
  userInfo,
  isAuthenticated,
}: {
  userInfo: Viewer;
  isAuthenticated: boolean;
}) {
  const { imID_data, verification_status: status } = userInfo;
  // Not every sign-in tells; the person's own record, which comes after it, does.
  const isVerified = userInfo.isVerified || status?.isVerified;
  const hasImID = !!imID_data;
  const hasImIDEntry = !!status?.imid_verification_status;
  const hasPersonaEntry = !!status?.persona_verification_status;

  return {
    showLink: isAuthenticated && hasImID && !(hasImIDEntry && isVerified),
    showBottomSheet: isAuthenticated && !hasImID && (!isVerified || (!hasImIDEntry && hasPersonaEntry)),
  };
}

import type { UserState } from '@/store/userSlice';

type Viewer = Partial<Pick<UserState, 'imID_data' | 'isVerified' | 'verification_status'>>;

/**
 * How viewers can get a verified mark. `showBottomSheet`: by verifying their identity with the identity service.
 * `showLink`: in the settings, as the service knows them already.
 */
export function generateModalFooterConfig({
  userInfo,
  isAuthenticated,
}: {
  userInfo: Viewer;
  isAuthenticated: boolean;
}) {
  const { imID_data, verification_status: status } = userInfo;
  // Some sign-in replies lack `isVerified`; then `getUserMe` brings it, in `verification_status`.
  const isVerified = userInfo.isVerified || status?.isVerified;
  const hasImID = !!imID_data;
  const hasImIDEntry = !!status?.imid_verification_status;
  const hasPersonaEntry = !!status?.persona_verification_status;

  return {
    showLink: isAuthenticated && hasImID && !(hasImIDEntry && isVerified),
    showBottomSheet: isAuthenticated && !hasImID && (!isVerified || (!hasImIDEntry && hasPersonaEntry)),
  };
}

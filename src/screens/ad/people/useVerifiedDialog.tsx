import { useTranslation } from 'react-i18next';
import type { UserCardData } from '@/api/endpoints/UserCardData';
import type { AccountType } from '@/common/enums';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { isBusinessAccount } from './isAccountVerified';
import { UserVerificationModalContent } from './UserVerificationModalContent';
import { VerifiedCompanyModalContent } from './VerifiedCompanyModalContent';

type VerifiedUser = Pick<UserCardData, 'verification_status'>;

/** Only a cross to close it, and no picture: the marks in the body are enough. */
const look = { type: 'verified', customAlert: <></>, showCloseButton: false };

/** Returns a function that opens an explanation of a verified mark. */
export function useVerifiedDialog() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();

  return ({ accountType, user }: { accountType?: AccountType; user?: VerifiedUser }) => {
    const status = user?.verification_status;
    if (isBusinessAccount(accountType)) {
      const body = <VerifiedCompanyModalContent />;
      dispatch(openMessageOverlay({ ...look, title: t('company_verified'), body }));
    } else if (status) {
      const body = <UserVerificationModalContent userData={user} />;
      dispatch(openMessageOverlay({ ...look, title: status.label, body }));
    }
  };
}

import { KActionSheet } from '@/ui/sheets/KActionSheet';
import { CameraAccessBottomSheet } from '@/forms/pictures/CameraAccessBottomSheet';
import { LoginBottomSheet } from '@/screens/auth/LoginBottomSheet';
import { FeatureAnnouncementBottomSheet } from '../announcements/FeatureAnnouncementBottomSheet';
import { ActionConfirmationBottomSheet } from './ActionConfirmationBottomSheet';
import { IdentityVerificationBottomSheet } from './IdentityVerificationBottomSheet';
import { OptionsBottomSheet } from './OptionsBottomSheet';
import { TimePickerBottomSheet } from './TimePickerBottomSheet';

/** The sheets that any part of the app opens through their references. */
export const AppSheets = () => (
  <>
    <LoginBottomSheet />
    <OptionsBottomSheet />
    <TimePickerBottomSheet />
    <ActionConfirmationBottomSheet />
    <KActionSheet />
    <CameraAccessBottomSheet />
    <FeatureAnnouncementBottomSheet />
    <IdentityVerificationBottomSheet />
  </>
);

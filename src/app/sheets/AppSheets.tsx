import { useEffect } from 'react';
import { KActionSheet } from '@/ui/sheets/KActionSheet';
import { CameraAccessBottomSheet } from '@/forms/pictures/CameraAccessBottomSheet';
import { LoginBottomSheet } from '@/screens/auth/LoginBottomSheet';
import { carryOutEarlyOpenings } from '@/ui/sheets/sheetRefs';
import { FeatureAnnouncementBottomSheet } from '../announcements/FeatureAnnouncementBottomSheet';
import { ActionConfirmationBottomSheet } from './ActionConfirmationBottomSheet';
import { IdentityVerificationBottomSheet } from './IdentityVerificationBottomSheet';
import { OptionsBottomSheet } from './OptionsBottomSheet';
import { TimePickerBottomSheet } from './TimePickerBottomSheet';

/** The sheets that any part of the app opens through their references. */
export function AppSheets() {
  useEffect(carryOutEarlyOpenings, []);

  return (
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
}

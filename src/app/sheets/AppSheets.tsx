/*
 * Mounts the shared sheets side by side, each in an error boundary of its own, and afterwards
 * carries out the openings that were asked for early.
 */
import { useEffect } from 'react';
import { KActionSheet } from '@/ui/sheets/KActionSheet';
import { CameraAccessBottomSheet } from '@/forms/pictures/CameraAccessBottomSheet';
import { LoginBottomSheet } from '@/screens/auth/signIn/LoginBottomSheet';
import { UpdateBottomSheet } from '@/screens/home/prompts/UpdateBottomSheet';
import { carryOutEarlyOpenings } from '@/ui/sheets/sheetRefs';
import { FeatureAnnouncementBottomSheet } from '@/screens/announcements/FeatureAnnouncementBottomSheet';
import { ErrorBoundary } from '@/ui/notices/ErrorBoundary';
import { ActionConfirmationBottomSheet } from './ActionConfirmationBottomSheet';
import { IdentityVerificationBottomSheet } from './IdentityVerificationBottomSheet';
import { OptionsBottomSheet } from './OptionsBottomSheet';
import { TimePickerBottomSheet } from './TimePickerBottomSheet';

/**
 * The list is fixed at load time, so an index is a stable key for each sheet.
 */
const sheets = [
  LoginBottomSheet,
  OptionsBottomSheet,
  TimePickerBottomSheet,
  ActionConfirmationBottomSheet,
  KActionSheet,
  CameraAccessBottomSheet,
  FeatureAnnouncementBottomSheet,
  IdentityVerificationBottomSheet,
  UpdateBottomSheet,
];

/** The sheets that any part of the app opens through their references. If one fails, the others still work. */
export function AppSheets() {
  // React runs the effects of children before those of their parent, so the sheets that mounted at
  // once have had their turn to attach references by now.
  useEffect(carryOutEarlyOpenings, []);

  // The fallback draws nothing, so a failed sheet leaves no trace on the screen.
  return sheets.map((Sheet, index) => (
    <ErrorBoundary key={index} fallback={() => null}>
      <Sheet />
    </ErrorBoundary>
  ));
}

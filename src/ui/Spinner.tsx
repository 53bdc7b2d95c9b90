/*
 * Shows an activity indicator with the props of `useLoadingAnnouncement`, which the caller's props
 * can override.
 */
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useLoadingAnnouncement } from './useLoadingAnnouncement';

export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator {...useLoadingAnnouncement()} {...props} />
);

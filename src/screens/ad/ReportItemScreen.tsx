/*
 * Calls `useRequireLogin` with its own route name and shows a titled page.
 */
import { TitledPage } from '@/frames/TitledPage';
import { useRequireLogin } from '@/routing/useRequireLogin';

export default function ReportItemScreen() {
  useRequireLogin('ReportItemScreen', false);
  return <TitledPage />;
}

/*
 * Shows a bare titled page and applies the login requirement under its route name.
 */
import { TitledPage } from '@/frames/TitledPage';
import { useRequireLogin } from '@/routing/useRequireLogin';

export default function WriteReviewScreen() {
  useRequireLogin('WriteReviewScreen');
  return <TitledPage />;
}

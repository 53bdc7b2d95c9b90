import { BackButton } from './BackButton';
import { usePageBack } from './usePageBack';

/** Unlike the bar's `BackButton`, it handles the hardware back button too. */
export function PageBackButton({ onPress }: { onPress?: () => void }) {
  return <BackButton onPress={usePageBack(onPress)} />;
}

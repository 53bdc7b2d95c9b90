import { CloseButton } from '@/ui/buttons/CloseButton';
import { usePageBack } from './usePageBack';

/** Unlike `CloseButton`, it handles the hardware back button too. */
export function PageCloseButton({ onPress }: { onPress?: () => void }) {
  return <CloseButton onPress={usePageBack(onPress)} />;
}

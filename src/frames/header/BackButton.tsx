/*
 * Draws the back arrow as a button that calls `onPress`, or goes back through the nested
 * navigation if there is none.
 */
import { type ColorValue, TouchableOpacity } from 'react-native';
import { BackButtonIcon } from './BackButtonIcon';
import { headerButtonHitSlop } from '@/ui/buttons/headerButtonHitSlop';
import { useBackLabel } from './useBackLabel';
import { useNestedNavigation } from '../useNestedNavigation';

type BackButtonProps = { onPress?: () => void; stroke?: ColorValue };

export function BackButton({ onPress, stroke }: BackButtonProps) {
  const { goBack } = useNestedNavigation();
  const label = useBackLabel();

  // The handler is called without arguments, so the press event never reaches it as a parameter.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={headerButtonHitSlop}
      onPress={() => (onPress ?? goBack)()}
    >
      <BackButtonIcon stroke={stroke} />
    </TouchableOpacity>
  );
}

/*
 * Lays a minus or a plus over one end of a field, depending on the sign of `by`. It does no
 * arithmetic: the caller changes the number in `onPress` and decides when the button is disabled.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { keepFocus } from '@/platform/keepFocus';
import { MinusIcon } from '../icons/MinusIcon';
import { PlusIcon } from '../icons/PlusIcon';

type NumberStepButtonProps = { by: 1 | -1; isDisabled: boolean; onPress: () => void };

/** The minus at the left of a number field, or the plus at its right. */
export function NumberStepButton({ by, isDisabled, onPress }: NumberStepButtonProps) {
  const isPlus = by > 0;
  const Icon = isPlus ? PlusIcon : MinusIcon;

  // `keepFocus` is on the outer view too, since that spans the field's full height and a press can
  // land beside the icon.
  return (
    <View {...keepFocus} style={[styles.place, isPlus ? styles.right : styles.left]}>
      <TouchableOpacity
        {...keepFocus}
        accessibilityRole="button"
        accessibilityLabel={isPlus ? '+1' : '−1'}
        disabled={isDisabled}
        hitSlop={10}
        onPress={onPress}
      >
        <Icon isDisabled={isDisabled} />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', zIndex: 1 },
  left: { left: 15 },
  right: { right: 15 },
});

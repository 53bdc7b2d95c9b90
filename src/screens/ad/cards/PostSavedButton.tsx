import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import HeartOnPicture from './heart_bg.svg';
import SelectedHeart from './heart_selected.svg';
import type { Saved, SavedKind } from './toggleSaved';
import { useHeart } from './useHeart';

type PostSavedButtonProps<Kind extends SavedKind> = {
  /** The record to save; it becomes the entry of the saved list. */
  item: Saved[Kind];
  type?: Kind;
  /** Overrides the button's place in the top right corner. */
  style?: StyleProp<ViewStyle>;
};

/** The heart on cards and rows. */
export function PostSavedButton<Kind extends SavedKind = 'ad'>({
  item,
  type = 'ad' as Kind,
  style,
}: PostSavedButtonProps<Kind>) {
  const { colors } = useAppTheme();
  const { isOn, accessibilityLabel, press } = useHeart(type, item);

  return (
    <CAction accessibilityLabel={accessibilityLabel} hitSlop={6} onPress={press} style={[styles.button, style]}>
      {isOn ? (
        <SelectedHeart width={20} height={20} color={colors.accentRaspberry} />
      ) : (
        <HeartOnPicture width={20} height={20} />
      )}
    </CAction>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

/*
 * Draws a heart that is filled while the ad or seller is saved and an outline otherwise. It keeps
 * no state: useHeart supplies the state, the label and the press handler, and this component turns
 * them into an icon and its colour.
 */
import type { ColorValue } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { NavigationImageIcon } from '@/ui/images/NavigationImageIcon';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import SelectedHeart from '../cards/heart_selected.svg';
import type { Saved } from '../cards/toggleSaved';
import { useHeart } from '../cards/useHeart';
import Heart from './heart_outline.svg';

/**
 * Kind ties the item to the type, so a seller can't be passed as an ad. Without a type both fall
 * back on "ad".
 */
type NavigationSaveItemButtonProps<Kind extends 'ad' | 'user'> = {
  type?: Kind;
  item?: Saved[Kind];
  /** Of the outline heart, shown while the item isn't saved. */
  tintColor?: ColorValue;
};

/** The heart in the bar of an ad's or a seller's page. */
export function NavigationSaveItemButton<Kind extends 'ad' | 'user' = 'ad'>({
  type = 'ad' as Kind,
  item,
  tintColor,
}: NavigationSaveItemButtonProps<Kind>) {
  const { colors } = useAppTheme();
  // The item may still be undefined, as while an ad loads, and is handed to the hook as it is.
  const { isOn, accessibilityLabel, press } = useHeart(type, item, { showIcon: type === 'user' });

  return (
    <CAction accessibilityLabel={accessibilityLabel} hitSlop={8} onPress={press} style={{ paddingVertical: 10 }}>
      <NavigationImageIcon
        source={isOn ? SelectedHeart : Heart}
        tintColor={isOn ? colors.accentRaspberry : tintColor}
        width={24}
        height={24}
      />
    </CAction>
  );
}

import { useTranslation } from 'react-i18next';
import type { ColorValue } from 'react-native';
import { hapticImpact } from '@/platform/haptics';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { CAction } from '@/ui/buttons/CAction';
import { NavigationImageIcon } from '@/ui/images/NavigationImageIcon';
import { loginBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Heart from './heart_outline.svg';
import SelectedHeart from '../cards/heart_selected.svg';
import { isSaved, type Saved, toggleSaved } from '../cards/toggleSaved';
import { useToast } from '@/ui/notices/useToast';

type NavigationSaveItemButtonProps = {
  /** Of the outline heart. */
  tintColor?: ColorValue;
} & ({ type: 'user'; item?: Saved['user'] } | { type?: undefined; item?: Saved['ad'] });

/** The heart in the bar of an ad's or a seller's page. */
export function NavigationSaveItemButton({ tintColor, ...saved }: NavigationSaveItemButtonProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const isLoggedIn = useIsLoggedIn();
  const isHeld = useAppSelector((state) => isSaved(state, saved.type ?? 'ad', saved.item?.id));
  const showToast = useToast();

  const saveItem = async () => {
    if (!isLoggedIn) return loginBottomSheetRef.current?.open();
    if (!saved.item) return;
    const done = await dispatch(saved.type ? toggleSaved('user', saved.item) : toggleSaved('ad', saved.item));
    if (done) hapticImpact('light');
    if (done === 'removed') showToast({ message: t('removed_from_favorites'), showIcon: saved.type === 'user' });
  };

  return (
    <CAction
      accessibilityLabel={t(isHeld ? 'remove_from_favorites' : 'add_to_favorites')}
      hitSlop={8}
      onPress={saveItem}
      style={{ paddingVertical: 10 }}
    >
      <NavigationImageIcon
        source={isHeld ? SelectedHeart : Heart}
        tintColor={isHeld ? colors.accentRaspberry : tintColor}
        width={24}
        height={24}
      />
    </CAction>
  );
}

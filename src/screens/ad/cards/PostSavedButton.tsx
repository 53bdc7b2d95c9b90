import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { hapticImpact } from '@/platform/haptics';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setAwaitingSavedItem } from '@/store/temporaryConfigSlice';
import { CAction } from '@/ui/buttons/CAction';
import { loginBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import HeartOnPicture from './heart_bg.svg';
import SelectedHeart from './heart_selected.svg';
import { isSaved, type Saved, type SavedKind, toggleSaved } from './toggleSaved';
import { useToast } from '@/ui/notices/useToast';

type PostSavedButtonProps<Kind extends SavedKind> = {
  /** Becomes the entry of the saved list. */
  item: Saved[Kind];
  type?: Kind;
  /** Comes after the button's own place in the top right corner. */
  style?: StyleProp<ViewStyle>;
};

/** The heart on cards and rows. */
export function PostSavedButton<Kind extends SavedKind = 'ad'>({
  item,
  type = 'ad' as Kind,
  style,
}: PostSavedButtonProps<Kind>) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const isLoggedIn = useIsLoggedIn();
  const isHeld = useAppSelector((state) => isSaved(state, type, item.id));
  const showToast = useToast();

  const handleSaveUnsaveItem = async () => {
    if (!isLoggedIn) {
      // Only ads have hearts where nobody is signed in; this one is saved after the sign-in.
      dispatch(setAwaitingSavedItem(item as Saved['ad']));
      loginBottomSheetRef.current?.open();
      return;
    }
    const done = await dispatch(toggleSaved(type, item));
    if (done) hapticImpact('light');
    if (done === 'removed') showToast({ message: t('removed_from_favorites'), showIcon: false });
  };

  return (
    <CAction
      accessibilityLabel={t(isHeld ? 'remove_from_favorites' : 'add_to_favorites')}
      hitSlop={6}
      onPress={handleSaveUnsaveItem}
      style={[styles.button, style]}
    >
      {isHeld ? (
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

/*
 * Draws a heart that follows the saved searches in the store and toggles one when pressed. A press
 * goes to the server first, and the store changes only after the server has confirmed it, so the
 * heart doesn't fill or empty ahead of the reply.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useGetToggleSavedSearchMutation } from '@/api/endpoints/savedItems';
import type { SavedSearch } from '@/api/endpoints/SavedRows';
import { hapticImpact } from '@/platform/haptics';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import SelectedHeart from '@/screens/ad/cards/heart_selected.svg';
import { isSaved } from '@/screens/ad/cards/toggleSaved';
import Heart from '@/screens/ad/view/heart_outline.svg';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleSavedSearch } from '@/store/savedItemsSlice';
import { CAction } from '@/ui/buttons/CAction';
import { useToast } from '@/ui/notices/useToast';
import { loginBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Saves the search on show, or removes it. The server itself turns one into the other, so every press is sent. */
export function SavedSearchHeart({ savedSearch }: { savedSearch: SavedSearch }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const isLoggedIn = useIsLoggedIn();
  // Read from the store rather than kept here, so the dispatch below is what redraws the heart.
  const isHeld = useAppSelector((state) => isSaved(state, 'search', savedSearch.id));
  const [toggle] = useGetToggleSavedSearchMutation();
  const showToast = useToast();

  const press = async () => {
    // Logged-out people get the login sheet instead, and nothing is sent.
    if (!isLoggedIn) return loginBottomSheetRef.current?.open();
    const { data } = await toggle({ id: savedSearch.id });
    // A failed request resolves without data rather than throwing, so it ends here as well: no
    // change in the store, no toast and no haptic.
    if (data?.ok !== 1) return;
    dispatch(toggleSavedSearch(savedSearch));
    // isHeld still has its value from the render in which the press began, so true means that the
    // search has just been removed. Adding one shows no toast.
    if (isHeld) showToast({ message: t('removed_from_favorites'), showIcon: false });
    hapticImpact('light');
  };

  return (
    <CAction
      accessibilityLabel={t(isHeld ? 'remove_from_favorites' : 'add_to_favorites')}
      hitSlop={8}
      onPress={press}
      style={styles.heart}
    >
      {isHeld ? (
        <SelectedHeart width={18} height={18} color={colors.accentRaspberry} />
      ) : (
        <Heart width={18} height={18} color={colors.text100} />
      )}
    </CAction>
  );
}

/**
 * With top and bottom both 0, the button spans its parent's height and centres the heart in it. It
 * is 24 wide, and the hitSlop of 8 on either side widens the touch area to 40.
 */
const styles = StyleSheet.create({
  heart: {
    position: 'absolute',
    right: 8,
    top: 0,
    bottom: 0,
    width: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

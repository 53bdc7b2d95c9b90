/*
 * Shows an arrow or a cross and decides what a press means from three things: the search state in
 * the store, the route's parameters and the stack's position. A press first ends a running search,
 * then calls `onPress` or goes back. The hardware button takes a separate path that ignores
 * `onPress` and the route's origin.
 */
import {
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
  StackActions,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { type ColorValue, Keyboard, StyleSheet } from 'react-native';
import { useTranslation } from 'react-i18next';
import Back from '@/img/back.svg';
import Close from '@/img/close.svg';
import { openRoute } from '@/routing/openRoute';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setAutocompleteValue, setSearchActive, setShowSearchContent } from '@/store/searchSlice';
import { CAction } from '@/ui/buttons/CAction';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useBackButton } from '../useBackButton';
import { useBackLabel } from './useBackLabel';

type NavigationBackButtonProps = {
  /** "dialog": a cross on the first screen of a stack, an arrow on the later ones. */
  type?: 'close' | 'dialog';
  /**
   * Replaces going back, and also the step that ends a search: with a handler, the search state is
   * left to it.
   */
  onPress?: () => void;
  /** Only used in the dark theme. */
  tintColor?: ColorValue;
};

/** Route parameters with which a press doesn't only go back. */
type Origin = { isFromConfirmationScreen?: boolean; isFromSavedSearchScreen?: boolean };

/** The back button of the older header. It also leaves the search mode. */
export function NavigationBackButton({ type, onPress, tintColor }: NavigationBackButtonProps) {
  const { t } = useTranslation();
  const { dark, colors } = useAppTheme();
  const backLabel = useBackLabel();
  const dispatch = useAppDispatch();
  const isSearching = useAppSelector(({ search }) => search.searchActive);
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { name, params } = useRoute<RouteProp<Record<string, Origin | undefined>>>();
  const { index, routes } = navigation.getState();

  const leaveSearch = () => {
    dispatch(setSearchActive(false));
    dispatch(setAutocompleteValue(null));
  };

  // Unlike a press, this ends the search and goes back in one step. It returns false before
  // touching any state when there is nothing to go back to.
  useBackButton(() => {
    if (!navigation.canGoBack()) return false;
    leaveSearch();
    dispatch(setShowSearchContent(false));
    navigation.goBack();
    return true;
  });

  const goBack = () => {
    if (params?.isFromConfirmationScreen) {
      // Replacing takes the current screen off the stack, so going back from the account doesn't
      // lead to it again.
      navigation.dispatch(StackActions.replace('AccountScreen'));
    } else {
      Keyboard.dismiss();
      navigation.goBack();
      // Comes after `goBack`, so that the current screen is left before the saved searches open.
      if (params?.isFromSavedSearchScreen) openRoute(navigation, 'SavedSearchesScreen');
    }
  };

  const press = () => {
    // The first press while searching only ends the search; the user stays on the screen, and a
    // second press goes back.
    if (isSearching && !onPress) {
      leaveSearch();
      Keyboard.dismiss();
      return;
    }
    if (!isSearching) {
      // On the first screen `index - 1` is -1, so there is no previous route and the comparison is
      // false.
      if (routes[index - 1]?.name === 'HomeScreen') dispatch(setAutocompleteValue(''));
    }
    (onPress ?? goBack)();
  };

  // During a search the button stays even on the first screen, since it is the way out of the
  // search.
  if (!isSearching && !navigation.canGoBack()) return null;

  // With "dialog", index 0 gives a cross and index 1 an arrow. A search always gives the arrow.
  const isCross = !isSearching && (type === 'close' || (type === 'dialog' && index === 0));
  const Picture = isCross ? Close : Back;
  return (
    <CAction
      accessibilityLabel={isCross ? t('close') : backLabel}
      hitSlop={isSearching ? undefined : 15}
      onPress={press}
      style={[styles.area, (isSearching || name === 'ItemsListScreen') && styles.centered]}
    >
      <Picture strokeWidth={2} color={(dark && tintColor) || colors.text100} />
    </CAction>
  );
}

const styles = StyleSheet.create({
  area: { width: 24, height: 24, justifyContent: 'center' },
  centered: { alignItems: 'center' },
});

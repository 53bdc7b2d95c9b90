import { Keyboard, View } from 'react-native';
import { PageBackButton } from '@/frames/header/PageBackButton';
import { useBackButton } from '@/frames/useBackButton';
import { keepFocus } from '@/platform/keepFocus';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSearchActive } from '@/store/searchSlice';
import { ignoreSecondTap } from '@/ui/secondTap';

/** The back button of search results. While people type in the search field, it only ends that; so does hardware back. */
export function SearchBackButton({ onPress }: { onPress: () => void }) {
  const dispatch = useAppDispatch();
  const isTyping = useAppSelector(({ search }) => search.searchActive);

  const endTyping = () => {
    Keyboard.dismiss();
    dispatch(setSearchActive(false));
  };

  // Runs before the handler of `PageBackButton`: the last one added runs first, and children add theirs before their
  // parents.
  useBackButton(() => {
    if (isTyping) endTyping();
    return isTyping;
  });

  const press = () => {
    if (!isTyping) return onPress();
    endTyping();
    ignoreSecondTap();
  };

  return (
    // Keeps the focus in the field during the press. A browser would otherwise end the typing first, and the press
    // would leave the results.
    <View {...keepFocus}>
      <PageBackButton onPress={press} />
    </View>
  );
}

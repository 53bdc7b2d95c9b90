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

  // Called before that of `PageBackButton`: the one that was mounted last comes first, and children mount first.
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
    // Otherwise, a browser would end the typing before the press, which would then leave the results.
    <View {...keepFocus}>
      <PageBackButton onPress={press} />
    </View>
  );
}

/*
 * Shows a full-screen list from the route's params, with a search field on top when there are many
 * options. `options` stays the complete set, while `found` holds the part being shown: the search
 * field filters the first and hands the result to `showFound`. A tap on a row passes a value to
 * the caller's `selectValue` and then leaves the screen.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { ListBox, type ListBoxProps } from './ListBox';
import { ListBoxSearchBarComponent } from './ListBoxSearchBarComponent';
import type { ListBoxOptions } from './listBoxRows';
import { NavBarBaseView } from '../NavBarBaseView';
import { useFollowedScroll } from '../useFollowedScroll';
import { useNavBar } from '../useNavBar';
import { useTabBar } from '../useTabBar';

/**
 * With 19 options the list stands alone; from 20 on it gets the search field.
 */
const OPTIONS_WORTH_SEARCHING = 20;

export type ListBoxScreenParams = Pick<
  ListBoxProps,
  'options' | 'selectValue' | 'selectedOption' | 'icons' | 'valueSort' | 'keySort' | 'modelSort'
> & { navigationTitle?: string };

/** A screen to choose one option on; it goes back once that is done. */
export default function ListBoxScreen() {
  // What remains in `list` (the selected option, the icons and the sorts) goes to `ListBox`
  // unchanged.
  const { navigationTitle, options, selectValue, ...list } =
    useRoute<RouteProp<{ Screen: ListBoxScreenParams }>>().params;
  const navigation = useNavigation();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  const followScroll = useFollowedScroll();
  const [found, setFound] = useState(options);
  const listRef = useRef<FlatList<string>>(null);
  const isLong = Object.keys(options).length >= OPTIONS_WORTH_SEARCHING;

  // The offset of a longer list may lie past the end of a shorter result, so each new result is
  // shown from its first row, without an animation.
  const showFound = (part: ListBoxOptions) => {
    setFound(part);
    listRef.current?.scrollToOffset({ offset: 0, animated: false });
  };

  return (
    <NavBarBaseView>
      <KeyboardAvoidingView
        behavior="padding"
        automaticOffset
        keyboardVerticalOffset={-tabBarHeight}
        style={styles.fill}
      >
        <ListBox
          {...list}
          ref={listRef}
          fullScreen
          options={found}
          selectValue={(value) => {
            // After the first tap `goBack` takes the focus away, so a second quick tap during the
            // transition neither selects again nor goes back one screen too far.
            if (!navigation.isFocused()) return;
            selectValue(value);
            navigation.goBack();
          }}
          ListHeaderComponent={
            isLong ? <ListBoxSearchBarComponent list={options} updateListFct={showFound} /> : undefined
          }
          stickyHeaderIndices={isLong ? [0] : undefined}
          // Typed as a plain handler, but it goes to a Reanimated list.
          onScroll={followScroll as FlatListProps<string>['onScroll']}
          keyboardShouldPersistTaps="always"
          style={styles.list}
          contentContainerStyle={{ paddingTop: largeHeaderHeight, paddingBottom: tabBarHeight }}
        />
      </KeyboardAvoidingView>
    </NavBarBaseView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, list: { marginHorizontal: 18 } });

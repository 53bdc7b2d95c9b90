import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import type { ReactNode, Ref } from 'react';
import { type FlatList, type FlatListProps, type ListRenderItemInfo, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { ListBoxRow } from './ListBoxRow';
import {
  getListBoxRows,
  getTappedValue,
  type ListBoxOptions,
  type ListBoxSorts,
  type ListBoxValue,
} from './listBoxRows';

type ListProps = Pick<
  FlatListProps<string>,
  | 'style'
  | 'contentContainerStyle'
  | 'onScroll'
  | 'keyboardShouldPersistTaps'
  | 'ListHeaderComponent'
  | 'stickyHeaderIndices'
>;

export type ListBoxProps = ListProps &
  ListBoxSorts & {
    /** Only set with `fullScreen`. */
    ref?: Ref<FlatList<string>>;
    options: ListBoxOptions;
    /** Within a page, a tap on the chosen row gives null; in a sheet or on a screen of its own, the row's value. */
    selectValue: (value: ListBoxValue | null) => void;
    selectedOption?: ListBoxValue | null;
    /** Scrolls by itself. Without this or `isBottomSheetList`, the rows are plain content of the page. */
    fullScreen?: boolean;
    isBottomSheetList?: boolean;
    showCheckMark?: boolean;
    /** By value: a colour ("#...") for a dot, or the address of a picture. */
    icons?: Record<string, string>;
    images?: Record<string, string>;
    /** By position in the order shown. */
    price?: (string | undefined)[];
    info?: (string | undefined)[];
    /** Shown under the chosen row alone. */
    subElements?: ReactNode[];
  };

/** One choice out of labelled options. */
export function ListBox({
  options,
  selectValue,
  selectedOption,
  valueSort,
  keySort,
  modelSort,
  fullScreen,
  isBottomSheetList,
  showCheckMark = true,
  icons,
  images,
  price,
  info,
  subElements,
  ref,
  ...listProps
}: ListBoxProps) {
  const rows = getListBoxRows(options, { valueSort, keySort, modelSort });
  const isWithinPage = !fullScreen && !isBottomSheetList;

  const renderRow = (label: string, i: number) => {
    const value = options[label];
    const isChosen = showCheckMark && selectedOption != null && value === selectedOption;

    return (
      <ListBoxRow
        key={`${label} ${i}`}
        label={label}
        icon={icons && { color: icons[String(value)] }}
        image={images && { address: images[String(value)] }}
        price={price?.[i]}
        info={info?.[i]}
        isChosen={isChosen}
        isInset={!!fullScreen}
        isLast={i === rows.length - 1}
        onPress={() => selectValue(isWithinPage ? getTappedValue(options, label, selectedOption) : value)}
      >
        {isChosen && subElements?.[i]}
      </ListBoxRow>
    );
  };

  if (isWithinPage) return <View style={listProps.style}>{rows.map(renderRow)}</View>;

  const list = {
    ...listProps,
    data: rows,
    keyExtractor: (label: string, i: number) => `${label} ${i}`,
    renderItem: ({ item, index }: ListRenderItemInfo<string>) => renderRow(item, index),
    initialNumToRender: 15,
    maxToRenderPerBatch: 10,
    updateCellsBatchingPeriod: 50,
    windowSize: 5,
    scrollEventThrottle: 16,
    showsVerticalScrollIndicator: false,
  };
  return isBottomSheetList ? (
    <BottomSheetFlatList {...list} />
  ) : (
    <Animated.FlatList {...list} ref={ref} removeClippedSubviews />
  );
}

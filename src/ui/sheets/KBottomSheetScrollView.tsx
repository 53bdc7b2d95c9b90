/*
 * Wraps the package's scroll view and registers it through `addSheetScroll`, as an object that
 * knows its scroll position and can scroll it.
 */
import { BottomSheetScrollView, type BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { useEffect, useImperativeHandle, useRef, type ComponentProps, type Ref } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';
import { addSheetScroll, type SheetScroll } from './sheetScrollRef';

type KBottomSheetScrollViewProps = Omit<ComponentProps<typeof BottomSheetScrollView>, 'ref' | 'onScroll'> & {
  ref?: Ref<BottomSheetScrollViewMethods>;
  onScroll?: ScrollViewProps['onScroll'];
};

/** The scrolling content of a sheet. Its buttons react to the first tap even while the keyboard is open. */
export function KBottomSheetScrollView({ ref, onScroll, ...props }: KBottomSheetScrollViewProps) {
  const scrollView = useRef<BottomSheetScrollViewMethods>(null);
  // Stays the same object from mount to unmount and is changed in place, so whoever holds it reads
  // the current position.
  const own = useRef<SheetScroll>({ scrollPosition: 0, scrollTo: (target) => scrollView.current?.scrollTo(target) });

  // The component needs the scroll view itself, so the caller's `ref` is handed the same instance,
  // again after each render.
  useImperativeHandle<BottomSheetScrollViewMethods | null, BottomSheetScrollViewMethods | null>(
    ref,
    () => scrollView.current,
  );

  useEffect(() => addSheetScroll(own.current), []);

  return (
    <BottomSheetScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      ref={scrollView}
      onScroll={(event: NativeSyntheticEvent<NativeScrollEvent>) => {
        // Written to a ref and not to state, so that scrolling doesn't render the content again.
        own.current.scrollPosition = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
    />
  );
}

import { NavigationContext } from '@react-navigation/native';
import { use, useLayoutEffect, useRef } from 'react';
import type { SheetReference } from './sheetRefs';

/**
 * Makes a sheet's handle the `current` of a global reference. If several sheets share the reference, it has the handle
 * of the one that mounted last, or whose screen came to the front last. The others don't clear it when they unmount.
 */
export function useSheetReference<Handle>(sheetRef: SheetReference<Handle>, handle: Handle) {
  const navigation = use(NavigationContext);
  const own = useRef<Handle>(null);

  useLayoutEffect(() => {
    if (own.current === null || sheetRef.current === own.current) sheetRef.current = handle;
    own.current = handle;
  }, [sheetRef, handle]);

  useLayoutEffect(() => {
    const stopListening = navigation?.addListener('focus', () => {
      sheetRef.current = own.current;
    });
    return () => {
      stopListening?.();
      if (sheetRef.current === own.current) sheetRef.current = null;
      own.current = null;
    };
  }, [sheetRef, navigation]);
}

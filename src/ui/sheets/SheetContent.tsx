import { useBottomSheet } from '@gorhom/bottom-sheet';
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { createContext, use, useState, type ReactNode } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { TooltipProvider } from '../tooltips/TooltipProvider';

const SheetOpenContext = createContext(true);

/** False while the sheet around the caller leaves. What fades out must not do so then: it would stay over the screen. */
export const useIsSheetOpen = () => use(SheetOpenContext);

/** The screen that the caller stands in, for `SheetContent`. */
export const useSheetPlace = () => ({ navigation: use(NavigationContext), route: use(NavigationRouteContext) });

type SheetContentProps = { place: ReturnType<typeof useSheetPlace>; children: ReactNode };

/** Sheets are drawn far from where they stand. This gives their content its screen back, and a place for tooltips. */
export function SheetContent({ place, children }: SheetContentProps) {
  const { animatedIndex } = useBottomSheet();
  const [isOpen, setIsOpen] = useState(true);

  useAnimatedReaction(
    () => animatedIndex.get() > -0.5,
    (isUp, wasUp) => {
      if (wasUp !== null && isUp !== wasUp) scheduleOnRN(setIsOpen, isUp);
    },
  );

  return (
    <NavigationContext value={place.navigation}>
      <NavigationRouteContext value={place.route}>
        <SheetOpenContext value={isOpen}>
          <TooltipProvider>{children}</TooltipProvider>
        </SheetOpenContext>
      </NavigationRouteContext>
    </NavigationContext>
  );
}

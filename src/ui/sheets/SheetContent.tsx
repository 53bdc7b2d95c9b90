import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { createContext, useContext, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { outOfReach } from '@/platform/outOfReach';
import { ErrorBoundary } from '../notices/ErrorBoundary';
import { FloatingRegion } from '../floating/FloatingRegion';
import { TooltipProvider } from '../tooltips/TooltipProvider';
import type { HeldContent, SheetMotion } from './createSheetHandle';
import { SheetFailure } from './SheetFailure';

const SheetOpenContext = createContext(true);

/** False while the sheet closes. Fade-outs must not start then: they would stay on the screen. */
export const useIsSheetOpen = () => useContext(SheetOpenContext);

/** The caller's screen, to pass to `SheetContent`. */
export const useSheetPlace = () => ({
  navigation: useContext(NavigationContext),
  route: useContext(NavigationRouteContext),
});

type SheetContentProps = { place: ReturnType<typeof useSheetPlace>; motion: SheetMotion; content: HeldContent };

/** Sheets are drawn outside their screen. This gives their content the screen's navigation and route, and tooltips. */
export function SheetContent({ place, motion, content }: SheetContentProps) {
  const current = useSyncExternalStore(motion.watch, motion.get);
  const children = useSyncExternalStore(content.watch, content.get);

  return (
    <NavigationContext value={place.navigation}>
      <NavigationRouteContext value={place.route}>
        <SheetOpenContext value={current !== 'leaving'}>
          {/* Ignores the second of two quick taps, both while the sheet opens and while it closes. */}
          <View
            role="dialog"
            // Otherwise phones would remove and insert all of it each time that `pointerEvents` changes.
            collapsable={false}
            {...(current === 'leaving' && outOfReach)}
            style={[styles.content, current !== 'standing' && styles.moving]}
          >
            <FloatingRegion>
              <TooltipProvider>
                <ErrorBoundary fallback={(tryAgain) => <SheetFailure tryAgain={tryAgain} />}>{children}</ErrorBoundary>
              </TooltipProvider>
            </FloatingRegion>
          </View>
        </SheetOpenContext>
      </NavigationRouteContext>
    </NavigationContext>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 }, moving: { pointerEvents: 'box-only' } });

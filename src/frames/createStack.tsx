/*
 * Turns a table of routes into a component with a native stack navigator. On each render it picks
 * the routes open to the user and derives each screen's options from its route and parameters. The
 * layout then wraps every screen in the bar's provider, an error boundary and a context with the
 * page to show while code loads. That same loading page is also the boundary's fallback when there
 * is no way to try again.
 */
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { SLIDING_TIME } from '@/common/constants';
import { ErrorBoundary } from '@/ui/notices/ErrorBoundary';
import { FailedScreen } from './FailedScreen';
import { Loading } from './Loading';
import { NavBarModalBaseView } from './NavBarModalBaseView';
import { NavBarProvider } from './NavBarProvider';
import { SettledScreen } from './SettledScreen';
import { TitledPage } from './TitledPage';
import type { AnyRouteList, Route } from '@/routing/routeList';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { FloatingRegion } from '@/ui/floating/FloatingRegion';
import { StandInContext } from '@/ui/lazyPart';
import type { ThemeColors } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * "side" and "right" look the same; "bottom" also changes the default gesture and the loading
 * page's back button.
 */
const animations = { side: 'slide_from_right', right: 'slide_from_right', bottom: 'slide_from_bottom' } as const;

/** The parameters are untyped here, hence the casts: each route knows its own, the stack only passes them on. */
function getScreenOptions(route: Route<never>, params: object = {}, t: TFunction): NativeStackNavigationOptions {
  // A route without `opening` comes from the side. A function decides by the parameters, so one
  // route can open in different ways.
  const { title, opening = 'side', swipe } = route;
  const from = typeof opening === 'function' ? opening(params as never) : opening;
  // A plain title is a translation key, while a function returns the finished text. A direction in
  // `swipe` replaces the default one; false turns the gesture off, and leaving it out keeps it on.
  return {
    title: typeof title === 'function' ? title(params as never) : title && t(title),
    animation: animations[from],
    gestureDirection: swipe || (from === 'bottom' ? 'vertical' : 'horizontal'),
    gestureEnabled: swipe !== false,
  };
}

type StackOptions = {
  /** Even the first screen has a back button, which leaves the whole stack. */
  showBack?: boolean;
  /** Each screen has a cross that closes the whole stack. */
  isModal?: boolean;
};

type LoadingPageProps = StackOptions & { isFromBelow: boolean; background?: keyof ThemeColors };

/** Shown while a screen's code loads, with the screen's background and way back. */
function LoadingPage({ isModal, isFromBelow, background = 'bgPrimary' }: LoadingPageProps) {
  const backgroundColor = useAppTheme().colors[background];

  // A modal gets its own base view, so `isFromBelow` plays no part here.
  if (isModal) {
    return (
      <NavBarModalBaseView headerBackgroundColor={backgroundColor} style={{ backgroundColor }}>
        <Loading />
      </NavBarModalBaseView>
    );
  }
  return (
    <TitledPage showNavbarHeader={false} back={isFromBelow ? 'close' : 'arrow'} backgroundColor={backgroundColor}>
      <Loading />
    </TitledPage>
  );
}

/** A stack navigator of the given routes; the first one is where it starts. */
export function createStack(routes: AnyRouteList, { showBack, isModal }: StackOptions = {}) {
  // Made once per stack, outside the component: a navigator made anew on each render would remount
  // its screens and lose their state. For the same reason `createStack` must not be called while
  // rendering.
  const { Navigator, Screen } = createNativeStackNavigator();

  function RouteStack() {
    const { t } = useTranslation();
    const isLoggedIn = useIsLoggedIn();
    // Routes marked `signedIn` exist only while the user is logged in. The others keep their
    // order, which matters because the first one is the start.
    const shown = Object.entries(routes).filter(([, { signedIn }]) => isLoggedIn || !signedIn);

    return (
      <Navigator
        screenOptions={{ headerShown: false, animationDuration: SLIDING_TIME, animationMatchesGesture: true }}
        screenLayout={({ children, options, route }) => {
          // The layout receives finished options, not the route's `opening`, so the animation
          // tells whether the screen came from below.
          const loadingPage = (
            <LoadingPage
              isModal={isModal}
              isFromBelow={options.animation === animations.bottom}
              background={routes[route.name].background}
            />
          );
          // The provider is outside the boundary, so the fallback is still inside it and has the
          // same title and `showBack`.
          return (
            <NavBarProvider title={options.title} showBack={showBack}>
              <ErrorBoundary fallback={(tryAgain) => (tryAgain ? <FailedScreen tryAgain={tryAgain} /> : loadingPage)}>
                <StandInContext value={loadingPage}>
                  <SettledScreen>
                    <FloatingRegion>{children}</FloatingRegion>
                  </SettledScreen>
                </StandInContext>
              </ErrorBoundary>
            </NavBarProvider>
          );
        }}
      >
        {shown.map(([name, route]) => (
          <Screen
            key={name}
            name={name}
            component={route.component}
            options={({ route: { params } }) => getScreenOptions(route, params, t)}
          />
        ))}
      </Navigator>
    );
  }

  return RouteStack;
}

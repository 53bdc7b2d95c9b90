import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useTranslation } from 'react-i18next';
import { cutOffSideways } from '@/platform/cutOff';
import type { AnyRouteList, Route } from '@/routing/routeList';
import { StandInContext } from '@/ui/lazyPart';
import { ErrorBoundary } from '@/ui/notices/ErrorBoundary';
import { FailedRequestElement } from '../FailedRequestElement';
import { hideScenesBehind } from '../hideScenesBehind';
import { ItemTab } from './ItemTab';
import { Loading } from '../Loading';

type TopTabsProps = {
  /** The number after each tab's title, by route name; 0 isn't shown. */
  counts?: Partial<Record<string, number | string>>;
};

/** Tabs inside a page, which has the bar: a strip of pills over lists that keep `ITEM_TAB_HEIGHT` free for it. */
export function createTopTabs(routes: AnyRouteList) {
  const { Navigator, Screen } = createMaterialTopTabNavigator();

  function TopTabs({ counts = {} }: TopTabsProps) {
    const { t } = useTranslation();
    const getLabel = (name: string, { title }: Route<never>) => {
      const label = typeof title === 'string' ? t(title) : name;
      return Number(counts[name]) ? `${label} - ${counts[name]}` : label;
    };

    return (
      <Navigator
        tabBar={(props) => <ItemTab {...props} />}
        // The lists lie side by side. If one out of sight gets the focus, a browser would scroll to it, and stay there.
        style={cutOffSideways}
        screenOptions={(scene) => ({ lazy: true, swipeEnabled: false, ...hideScenesBehind(scene) })}
        screenLayout={({ children }) => (
          <ErrorBoundary
            fallback={(tryAgain) => (tryAgain ? <FailedRequestElement tryAgain={tryAgain} /> : <Loading />)}
          >
            <StandInContext value={<Loading />}>{children}</StandInContext>
          </ErrorBoundary>
        )}
      >
        {Object.entries(routes).map(([name, route]) => (
          <Screen key={name} name={name} component={route.component} options={{ tabBarLabel: getLabel(name, route) }} />
        ))}
      </Navigator>
    );
  }

  return TopTabs;
}

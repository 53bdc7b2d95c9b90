import { FailedRequestElement } from './FailedRequestElement';
import { NavBarBaseView } from './NavBarBaseView';
import { useTabBar } from './useTabBar';

/** Takes the place of a whole screen when the request for it has failed. */
export function FailedScreen({ tryAgain }: { tryAgain: () => void }) {
  const { tabBarHeight } = useTabBar();

  return (
    <NavBarBaseView showNavbarHeader={false} style={{ paddingBottom: tabBarHeight + 20 }}>
      <FailedRequestElement tryAgain={tryAgain} />
    </NavBarBaseView>
  );
}

/*
 * Renders the list's refresh control under fake timers and reads back its accessibility label and
 * live region. The label must be missing right after refreshing starts, appear once the pending
 * timers have run, and go again when refreshing ends.
 */
import { Platform, RefreshControl } from 'react-native';
import { act, create, type ReactTestRenderer } from 'react-test-renderer';
import { PullToRefresh } from '@/frames/PullToRefresh';

jest.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }));
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('Android announces that a list reloads if that takes long, and no other change in the list', () => {
  jest.useFakeTimers();
  let list: ReactTestRenderer;
  const show = (refreshing: boolean) => {
    const element = <PullToRefresh refreshing={refreshing} />;
    // The first call creates the tree and later ones update it, so the same mounted component sees
    // refreshing go from true to false.
    act(() => void (list ? list.update(element) : (list = create(element))));
  };
  const getAnnouncement = () => {
    const { accessibilityLabel, accessibilityLiveRegion } = list.root.findByType(RefreshControl).props;
    return [accessibilityLabel, accessibilityLiveRegion];
  };

  show(true);
  expect(getAnnouncement()).toEqual([undefined, undefined]);
  act(() => void jest.runAllTimers());
  expect(getAnnouncement()).toEqual(['loading', Platform.OS === 'android' ? 'polite' : undefined]);
  show(false);
  expect(getAnnouncement()).toEqual([undefined, undefined]);
});

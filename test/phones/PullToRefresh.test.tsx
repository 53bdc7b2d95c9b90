import { Platform, RefreshControl } from 'react-native';
import { act, create, type ReactTestRenderer } from 'react-test-renderer';
import { PullToRefresh } from '@/frames/PullToRefresh';

jest.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }));
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('Android says that a list is read again if that takes long, and nothing else that changes in the list', () => {
  jest.useFakeTimers();
  let list: ReactTestRenderer;
  const show = (refreshing: boolean) => {
    const element = <PullToRefresh refreshing={refreshing} />;
    act(() => void (list ? list.update(element) : (list = create(element))));
  };
  const getNews = () => {
    const { accessibilityLabel, accessibilityLiveRegion } = list.root.findByType(RefreshControl).props;
    return [accessibilityLabel, accessibilityLiveRegion];
  };

  show(true);
  expect(getNews()).toEqual([undefined, undefined]);
  act(() => void jest.runAllTimers());
  expect(getNews()).toEqual(['loading', Platform.OS === 'android' ? 'polite' : undefined]);
  show(false);
  expect(getNews()).toEqual([undefined, undefined]);
});

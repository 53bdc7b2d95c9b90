/*
 * Checks that `useBackButton` is listening by the time the layout effects of a page's parent run,
 * by pressing Back at exactly that point.
 */
import { NavigationContext } from '@react-navigation/native';
import { render } from '@testing-library/react';
import { type ContextType, useLayoutEffect } from 'react';
import { pressBack } from '@/platform/backButton.web';
import { useBackButton } from './useBackButton';

test('a page that has just appeared already handles Back', () => {
  const onBack = jest.fn(() => true);
  const Page = () => {
    useBackButton(onBack);
    return null;
  };
  /** Presses Back in the moment in which its page appears. */
  const Press = () => {
    // React runs a child's layout effects before its parent's, so the page has added its listener
    // by now. With a plain effect in the hook, this press would come too early.
    useLayoutEffect(() => void pressBack(), []);
    return <Page />;
  };
  const navigation = { isFocused: () => true } as ContextType<typeof NavigationContext>;
  render(
    <NavigationContext value={navigation}>
      <Press />
    </NavigationContext>,
  );
  expect(onBack).toHaveBeenCalledTimes(1);
});

/*
 * Mounts two sheets on one shared reference, each under its own fake navigation, and follows who
 * owns `current` through mounting, a new handle, focus and unmounting. The steps build on each
 * other, so their order matters.
 */
import { NavigationContext } from '@react-navigation/native';
import { render } from '@testing-library/react';
import type { ContextType } from 'react';
import type { SheetReference } from './sheetRefs';
import { useSheetReference } from './useSheetReference';

const reference: SheetReference<string> = { current: null };

function Sheet({ handle }: { handle: string }) {
  useSheetReference(reference, handle);
  return null;
}

function makeScreen() {
  const listeners = new Set<() => void>();
  const navigation = {
    // Ignores the event's name, as the hook listens only for focus. The returned function lets an
    // unmounted sheet stop listening.
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const draw = (handle: string) => (
    <NavigationContext value={navigation}>
      <Sheet handle={handle} />
    </NavigationContext>
  );
  return { draw, comeToFront: () => listeners.forEach((listener) => listener()) };
}

test('a shared reference has the sheet of the screen in front, and keeps it when the others unmount', () => {
  const list = makeScreen();
  const form = makeScreen();
  const drawnList = render(list.draw('list'));
  const drawnForm = render(form.draw('form'));
  expect(reference.current).toBe('form');

  // The list no longer owns the reference, so its new handle is only remembered. Focus then
  // publishes that one, not the old 'list'.
  drawnList.rerender(list.draw('list, filled'));
  expect(reference.current).toBe('form');

  list.comeToFront();
  expect(reference.current).toBe('list, filled');
  drawnForm.unmount();
  expect(reference.current).toBe('list, filled');
  drawnList.unmount();
  expect(reference.current).toBeNull();
});

import { useEffect, useEffectEvent } from 'react';
import { Keyboard, Platform, type ViewProps } from 'react-native';

/** Calls `onHide` when the keyboard closes while `isAwaited`. Returns properties for the row with the field. */
export function useKeyboardHiding(isAwaited: boolean, onHide: () => void): Pick<ViewProps, 'onBlur'> {
  const hide = useEffectEvent(onHide);

  useEffect(() => {
    if (!isAwaited) return;
    const event = Platform.OS === 'ios' ? 'keyboardWillHide' : 'keyboardDidHide';
    const listener = Keyboard.addListener(event, () => hide());
    return () => listener.remove();
  }, [isAwaited]);

  return {};
}

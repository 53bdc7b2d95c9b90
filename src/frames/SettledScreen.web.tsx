import { useIsFocused } from '@react-navigation/native';
import { type MouseEvent, type ReactNode, useEffect, useRef } from 'react';
import { takeUpScreen } from '@/platform/takeUpFocus.web';

/**
 * Moves the focus into the screen that comes to the front. Browsers count clicks (`detail`): a second one is ignored if
 * the first was on the screen before.
 */
export function SettledScreen({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  const screen = useRef<HTMLDivElement>(null);
  const hasFirstTap = useRef(false);

  useEffect(() => {
    hasFirstTap.current = false;
    if (isFocused && screen.current) takeUpScreen(screen.current);
  }, [isFocused]);

  const take = (event: MouseEvent) => {
    if (event.detail < 2) hasFirstTap.current = true;
    else if (!hasFirstTap.current) {
      event.stopPropagation();
      // Otherwise the click would still focus a field.
      event.preventDefault();
    }
  };

  return (
    <div
      ref={screen}
      data-place="screen"
      onMouseDownCapture={take}
      onClickCapture={take}
      style={{ display: 'contents' }}
    >
      {children}
    </div>
  );
}

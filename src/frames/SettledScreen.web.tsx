import { useIsFocused } from '@react-navigation/native';
import { type MouseEvent, type ReactNode, useEffect, useRef } from 'react';
import { takeUpScreen } from '@/platform/takeUpFocus.web';

/**
 * Takes up the focus as it comes to the front. A browser counts the taps: the second one does nothing here if the first
 * was on the screen before.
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
      // Nor does it put the cursor into a field.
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

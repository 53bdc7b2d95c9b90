import { useIsFocused } from '@react-navigation/native';
import { type MouseEvent, type ReactNode, useEffect, useRef } from 'react';
import { takeUpFocus } from '@/platform/takeUpFocus.web';

/** A browser counts the taps: the second one does nothing here if the first was on the screen before. */
export function SettledScreen({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  const hasFirstTap = useRef(false);

  useEffect(() => {
    hasFirstTap.current = false;
    if (isFocused) takeUpFocus();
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
    <div data-place="screen" onMouseDownCapture={take} onClickCapture={take} style={{ display: 'contents' }}>
      {children}
    </div>
  );
}

import { useSpoken } from './useSpoken';

/** Words for screen readers alone, said as they change. */
export function ScreenReaderText({ text }: { text: string }) {
  useSpoken(text);
  return null;
}

import { useSpoken } from './useSpoken';

/** An invisible text that screen readers say when it appears or changes. */
export function ScreenReaderText({ text }: { text: string }) {
  useSpoken(text);
  return null;
}

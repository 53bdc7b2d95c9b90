import { KText, type KTextProps } from './KText';
import { useSpoken } from './useSpoken';

/** A text that screen readers say as soon as it appears or changes, such as an error. */
export function SpokenText(props: KTextProps & { children: string }) {
  return <KText {...useSpoken(props.children)} {...props} />;
}

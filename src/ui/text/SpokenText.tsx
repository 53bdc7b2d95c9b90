import { KText, type KTextProps } from './KText';
import { useSpoken } from './useSpoken';

/** A text that tells of something new: screen readers say it as it appears. */
export function SpokenText(props: KTextProps & { children: string }) {
  return <KText {...useSpoken(props.children)} {...props} />;
}

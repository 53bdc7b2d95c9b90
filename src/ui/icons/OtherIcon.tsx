import type { SvgProps } from 'react-native-svg';
import Dots from './other.svg';

/** Three dots: outlined, or solid when given a `fill`. */
export const OtherIcon = (props: SvgProps) => <Dots stroke="#131315" {...props} />;

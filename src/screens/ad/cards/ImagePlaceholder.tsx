import type { SvgProps } from 'react-native-svg';
import Placeholder from './image_placeholder.svg';

/** Replaces the picture of a deleted ad, or of a deactivated one without any. */
export const ImagePlaceholder = (props: SvgProps) => <Placeholder width={122} height={102} {...props} />;

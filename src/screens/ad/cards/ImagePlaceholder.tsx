import type { SvgProps } from 'react-native-svg';
import Placeholder from './image_placeholder.svg';

/** Stands where the picture of a gone ad was. */
export const ImagePlaceholder = (props: SvgProps) => <Placeholder width={122} height={102} {...props} />;

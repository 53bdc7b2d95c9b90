import type { ImageStyle, StyleProp } from 'react-native';
import { CachedImage } from './CachedImage';
import type { FadingImageProps } from './FadingImage';

/** Neither fades nor dims, for the sake of long lists on cheap Android phones. */
export const FadingImage = ({ source, resizeMode, style }: FadingImageProps) => (
  <CachedImage source={source} resizeMode={resizeMode} style={style as StyleProp<ImageStyle>} />
);

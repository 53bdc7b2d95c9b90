import type { ImageStyle, StyleProp } from 'react-native';
import { CachedImage } from './CachedImage';
import type { FadingImageProps } from './FadingImage';

/** Long lists on cheap phones: no fade and no dimming here. */
export const FadingImage = ({ source, resizeMode, style }: FadingImageProps) => (
  <CachedImage source={source} resizeMode={resizeMode} style={style as StyleProp<ImageStyle>} />
);

import { useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { CachedImage, type CachedImageSource, type ImageResizeMode } from './CachedImage';

export type FadingImageProps = {
  source?: CachedImageSource | null;
  resizeMode?: ImageResizeMode;
  /** Draws the picture dimmed. */
  showOpacity?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A picture that fades in once it is there; a later one in its place does not fade again. */
export function FadingImage({ source, resizeMode, showOpacity, style }: FadingImageProps) {
  const [fade] = useState(() => new Animated.Value(0));
  const fadeIn = () => Animated.timing(fade, { toValue: 1, duration: 300, useNativeDriver: true }).start();

  return (
    <Animated.View style={[style, { opacity: showOpacity ? 0.3 : fade }]}>
      <CachedImage source={source} resizeMode={resizeMode} style={{ width: '100%', height: '100%' }} onLoad={fadeIn} />
    </Animated.View>
  );
}

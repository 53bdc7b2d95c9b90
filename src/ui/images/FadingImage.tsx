/*
 * Wraps a cached picture in a view that starts at opacity 0, and fades it in over 300 ms at the
 * first load.
 */
import { useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { CachedImage, type CachedImageSource, type ImageResizeMode } from './CachedImage';

export type FadingImageProps = {
  source?: CachedImageSource | null;
  resizeMode?: ImageResizeMode;
  /** Draws the picture dimmed. */
  showOpacity?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A picture that fades in when it has loaded. If another one replaces it, that doesn't fade. */
export function FadingImage({ source, resizeMode, showOpacity, style }: FadingImageProps) {
  const fade = useSharedValue(0);
  // A ref, as no render depends on it; it outlasts a change of `source`, so later loads don't
  // fade.
  const hasFaded = useRef(false);
  // A dimmed picture stays at 0.3 and ignores the fade, even before it has loaded.
  const opacity = useAnimatedStyle(() => ({ opacity: showOpacity ? 0.3 : fade.get() }));

  const fadeIn = () => {
    if (hasFaded.current) return;
    hasFaded.current = true;
    fade.set(withTiming(1, { duration: 300 }));
  };

  return (
    <Animated.View style={[style, opacity]}>
      <CachedImage source={source} resizeMode={resizeMode} style={{ width: '100%', height: '100%' }} onLoad={fadeIn} />
    </Animated.View>
  );
}

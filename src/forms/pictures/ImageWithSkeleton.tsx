/*
 * Lays a pulsing placeholder over a picture while it loads. The picture is mounted from the start,
 * as it must load to report back, and the placeholder goes once it does.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { CachedImage, type ImageResizeMode } from '@/ui/images/CachedImage';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type ImageWithSkeletonProps = { imageUri: string; style: StyleProp<ViewStyle>; resizeMode?: ImageResizeMode };

/** A picture with a loading animation in its place until it has loaded or failed. */
export function ImageWithSkeleton({ imageUri, style, resizeMode }: ImageWithSkeletonProps) {
  // Holds the address that has finished, not a flag. When `imageUri` changes, the two differ again
  // and the placeholder returns without any reset.
  const [shown, setShown] = useState<string>();
  // Serves success and failure alike; without it on errors, a broken picture would pulse forever.
  const show = () => setShown(imageUri);

  return (
    <View style={[style, styles.frame]}>
      <CachedImage
        source={{ uri: imageUri }}
        resizeMode={resizeMode}
        onLoad={show}
        onError={show}
        style={StyleSheet.absoluteFill}
      />
      {shown !== imageUri && <Skeleton />}
    </View>
  );
}

function Skeleton() {
  const { dark, colors } = useAppTheme();
  const light = useSharedValue(0);
  const shimmer = useAnimatedStyle(() => ({ opacity: light.get() }));

  useEffect(() => {
    // Fades the lighter layer in over 800 ms and back out in the same time. -1 repeats without
    // end, and `true` reverses each second run instead of jumping back to 0.
    light.set(withRepeat(withTiming(1, { duration: 800 }), -1, true));
  }, [light]);

  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: dark ? colors.controlDefault : '#E1E9EE' }]}>
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: dark ? colors.border100 : '#F2F8FC' }, shimmer]}
      />
    </View>
  );
}

/**
 * Clips the picture and the placeholder to rounded corners that come with `style`.
 */
const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });

import { type ComponentProps, type ReactNode, useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const OPENING = 300;
const CLOSING = 600;

type ChevronStyle = ComponentProps<typeof Animated.View>['style'];

type ExpandableContainerProps = {
  isExpanded: boolean;
  /** Gets the chevron's rotation style, for content with a chevron of its own. */
  children: (chevronStyle: ChevronStyle) => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  onContentLayout?: (height: number) => void;
  /** Drawn above the content; stays visible when that is closed. */
  renderHeader?: (renderChevron: () => ReactNode) => ReactNode;
  chevronIcon?: ReactNode;
  chevronContainerStyle?: StyleProp<ViewStyle>;
};

/** Animates between closed and the height of its content, and follows when that changes. */
export function ExpandableContainer({
  isExpanded,
  children,
  containerStyle,
  contentStyle,
  onContentLayout,
  renderHeader,
  chevronIcon,
  chevronContainerStyle,
}: ExpandableContainerProps) {
  const contentHeight = useSharedValue(0);
  const open = useSharedValue(0);

  useEffect(() => {
    open.set(Number(isExpanded));
  }, [open, isExpanded]);

  const heightStyle = useAnimatedStyle(() => ({ height: glide(contentHeight.get() * open.get(), open.get()) }));
  const chevronStyle = useAnimatedStyle(() => ({
    transform: [{ rotate: glide(`${180 * open.get()}deg`, open.get()) }],
  }));

  const renderChevron = () =>
    chevronIcon ? <Animated.View style={[chevronStyle, chevronContainerStyle]}>{chevronIcon}</Animated.View> : null;

  return (
    <>
      {renderHeader?.(renderChevron)}
      <Animated.View style={[heightStyle, { overflow: 'hidden' }, containerStyle]}>
        <View
          collapsable={false}
          // Without a header, the button that opens it is in the content, so screen readers must reach that.
          aria-hidden={!!renderHeader && !isExpanded}
          style={contentStyle}
          onLayout={({ nativeEvent: { layout } }) => {
            contentHeight.set(layout.height);
            onContentLayout?.(layout.height);
          }}
        >
          {children(chevronStyle)}
        </View>
      </Animated.View>
    </>
  );
}

function glide<Value extends number | string>(to: Value, open: number) {
  'worklet';
  return withTiming(to, { duration: open ? OPENING : CLOSING, easing: Easing.out(Easing.cubic) });
}

import type { ReactNode, Ref } from 'react';
import { Pressable, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { logEvent, trackEvent, type EventParams } from '@/platform/analytics';

export type CActionProps = Omit<PressableProps, 'onPress' | 'style' | 'disabled' | 'children'> & {
  onPress?: () => void;
  /** Logged as "act_…", and only together with `eventParams`. */
  event?: string;
  eventParams?: EventParams;
  postHogEvent?: string;
  postHogProperties?: EventParams;
  isDisabled?: boolean;
  noFeedback?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
};

/** The general press target: dims a little while pressed, and logs the press. Without `onPress`, a plain view. */
export function CAction({
  onPress,
  event,
  eventParams,
  postHogEvent,
  postHogProperties,
  isDisabled,
  noFeedback,
  style,
  ...props
}: CActionProps) {
  if (!onPress) return <View {...props} style={style} />;

  const press = () => {
    if (event && eventParams) logEvent(`act_${event}`.slice(0, 30), eventParams);
    if (postHogEvent) trackEvent(postHogEvent, postHogProperties);
    onPress();
  };

  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      disabled={isDisabled}
      onPress={press}
      style={({ pressed }) => [style, { opacity: pressed && !noFeedback ? 0.9 : 1 }]}
    />
  );
}

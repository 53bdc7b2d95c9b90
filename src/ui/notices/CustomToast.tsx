import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { liveRegion } from '@/platform/announce';
import { KText } from '../text/KText';

export type ToastElementProps = {
  icon?: ReactNode;
  iconContainerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  text1Style?: StyleProp<TextStyle>;
};

type CustomToastProps = {
  /** A hidden toast stays mounted below the edge of the screen. */
  isVisible?: boolean;
  text1?: string;
  style?: StyleProp<ViewStyle>;
  props?: { elementProps?: ToastElementProps };
};

/** The layout of all toasts. The caller of `showToast` sets the colours. */
export function CustomToast({ isVisible, text1, style, props }: CustomToastProps) {
  const { icon, iconContainerStyle, contentContainerStyle, text1Style } = props?.elementProps ?? {};

  return (
    <View {...liveRegion} aria-hidden={!isVisible} style={[styles.line, style]}>
      <View style={[styles.content, contentContainerStyle]}>
        {icon && <View style={iconContainerStyle}>{icon}</View>}
        <KText numberOfLines={2} style={[styles.text, text1Style]}>
          {text1}
        </KText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { width: '100%', paddingHorizontal: 16, alignItems: 'center', pointerEvents: 'box-none' },
  content: { flexDirection: 'row' },
  text: { flexShrink: 1 },
});

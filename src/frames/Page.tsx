import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { Loading } from './Loading';
import { NavigationBar } from './header/NavigationBar';

export type PageProps = {
  /** "view" has no background of its own. Without a type: the children on the page's background. */
  type?: 'loading' | 'scroll' | 'keyboardAwareScroll' | 'view';
  color?: 'content' | 'pageBackground';
  /** A hairline at the top of a page with the `color` "content"; other pages always have one. */
  headerBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  /** These three are for the type "scroll". */
  contentContainerStyle?: StyleProp<ViewStyle>;
  showCloseButton?: boolean;
  closeButtonPosition?: 'left' | 'right';
  children?: ReactNode;
};

/** A page outside the usual frame, most often for its loading state. */
export function Page({
  type,
  color,
  headerBorder,
  style,
  contentContainerStyle = styles.content,
  showCloseButton,
  closeButtonPosition,
  children,
}: PageProps) {
  const { colors } = useAppTheme();
  const isContent = color === 'content';
  const pageStyle = [style, styles.fill, { backgroundColor: isContent ? colors.bgPrimary : colors.bgSecondary }];
  const hairline = (!isContent || headerBorder) && (
    <View style={[styles.hairline, { borderBottomColor: colors.border100 }]} />
  );

  if (!type) {
    return (
      <View style={pageStyle}>
        {hairline}
        {children}
      </View>
    );
  }

  return (
    <View style={styles.fill}>
      {hairline}
      {type === 'loading' && (
        <View style={pageStyle}>
          <Loading />
        </View>
      )}
      {type === 'scroll' && (
        <>
          {showCloseButton && <NavigationBar showCloseButton showOldButton closeButtonPosition={closeButtonPosition} />}
          <ScrollView style={pageStyle} contentContainerStyle={contentContainerStyle}>
            {children}
          </ScrollView>
        </>
      )}
      {type === 'keyboardAwareScroll' && (
        <KeyboardAwareScrollView style={pageStyle}>{children}</KeyboardAwareScrollView>
      )}
      {type === 'view' && <View style={style}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: 20 },
  hairline: { position: 'absolute', top: 0, left: 0, right: 0, borderBottomWidth: StyleSheet.hairlineWidth },
});

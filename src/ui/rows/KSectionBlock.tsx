import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { KText, type KTextType } from '../text/KText';
import { hasLinks } from '../text/hasLinks';
import { TextWithLinks } from '../text/TextWithLinks';
import { themeSection } from '../theme/theme';
import { useAppTheme } from '../theme/useAppTheme';

type KSectionBlockProps = {
  title?: string;
  titleType?: KTextType;
  titleComponentStyle?: StyleProp<TextStyle>;
  description?: string;
  /** Ignored if the description contains links. */
  descriptionComponentStyle?: StyleProp<TextStyle>;
  showDescriptionBelow?: boolean;
  noPadding?: boolean;
  noBorder?: boolean;
  noBackground?: boolean;
  /** For the box alone; `style` is for the section with its title and description. */
  containerOuterStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A titled, rounded box around rows and fields. */
export function KSectionBlock({
  title,
  titleType = 'h-sm',
  titleComponentStyle,
  description,
  descriptionComponentStyle,
  showDescriptionBelow,
  noPadding,
  noBorder,
  noBackground,
  containerOuterStyle,
  style,
  children,
}: KSectionBlockProps) {
  const { colors, dark } = useAppTheme();
  const color = colors.text400;

  const drawDescription = (place: TextStyle) => {
    if (!description) return null;
    const base = [styles.description, place, { color }];
    if (hasLinks(description)) return <TextWithLinks text={description} style={base} />;
    return (
      <KText type="p-xs" style={[base, descriptionComponentStyle]}>
        {description}
      </KText>
    );
  };

  return (
    <View style={[styles.section, style]}>
      {!!title && (
        <KText accessibilityRole="header" type={titleType} style={[styles.title, { color }, titleComponentStyle]}>
          {title}
        </KText>
      )}
      {!showDescriptionBelow && drawDescription(title ? styles.underTitle : {})}
      <View
        style={[
          styles.box,
          !noPadding && styles.padding,
          themeSection[Number(dark)],
          noBackground && styles.noBackground,
          noBorder && styles.noBorder,
          containerOuterStyle,
        ]}
      >
        {children}
      </View>
      {showDescriptionBelow && drawDescription(styles.below)}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: 16 },
  title: { marginHorizontal: 10, marginBottom: 8 },
  description: { marginHorizontal: 10, marginBottom: 24 },
  underTitle: { marginTop: -4 },
  below: { marginTop: 8 },
  box: { borderRadius: 20, borderWidth: 1, overflow: 'hidden' },
  padding: { paddingHorizontal: 20 },
  noBackground: { backgroundColor: 'transparent' },
  noBorder: { borderWidth: 0 },
});

/*
 * Draws one section of a form: a box with title and description around the rows that the caller
 * passes as children, then the form's error lines, then the descriptions that switches keep
 * outside the box. The section's own `rows` are read here only to choose the look and to find
 * those descriptions; drawing the fields stays with the caller. Colors come from the theme, and
 * the error lines are also handed to `useSpoken`, whose result is spread onto the view that shows
 * them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Animated, { Easing, FadeInUp, FadeOutUp } from 'react-native-reanimated';
import { FormRowType } from '@/api/endpoints/FormSchema';
import { KSwitchRowDescription } from '@/ui/fields/KSwitchRow';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { KText } from '@/ui/text/KText';
import { useSpoken } from '@/ui/text/useSpoken';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import type { FormSection } from './formValues';

export type SectionLook = {
  /** Shows the section's description below its box instead of above it. */
  showDescriptionBelow?: boolean;
  sectionBlockStyle?: StyleProp<ViewStyle>;
  titleComponentStyle?: StyleProp<TextStyle>;
};

type FormSectionBlockProps = SectionLook & {
  section: FormSection;
  /** The errors of the whole form, one a line. With any, the section gets a red border. */
  errorLines: string[];
  children: ReactNode;
};

export function FormSectionBlock({
  section: { title, description, rows },
  errorLines,
  children,
  ...look
}: FormSectionBlockProps) {
  const { colors } = useAppTheme();
  // `look` is whatever is left of the props. KFormComponent spreads all of its own props into this
  // component, so more than these three can be in it; take out by name what the box needs instead
  // of passing `look` on.
  const { sectionBlockStyle, titleComponentStyle, showDescriptionBelow } = look;
  // Logos and covers reach the sides, without padding. If the last one is a logo, there is no background either.
  const picture = rows.findLast(({ type }) => type === FormRowType.AssetLogo || type === FormRowType.AssetCover);
  // Follows the errors of the whole form, so a section whose own rows are fine turns red as well.
  const isWrong = errorLines.length > 0;
  const spoken = useSpoken(errorLines.join('\n'));

  return (
    <View style={styles.column}>
      <KSectionBlock
        noBorder
        title={title}
        titleComponentStyle={titleComponentStyle}
        description={description}
        showDescriptionBelow={showDescriptionBelow}
        noPadding={!!picture}
        noBackground={picture?.type === FormRowType.AssetLogo}
        containerOuterStyle={[sectionBlockStyle, isWrong && { borderWidth: 1, borderColor: colors.textError }]}
      >
        {children}
      </KSectionBlock>
      {isWrong && (
        <Animated.View {...spoken} entering={entering} exiting={exiting}>
          {errorLines.map((line, index) => (
            <KText key={index} type="p-xxs" style={[styles.error, { color: colors.textError }]}>
              {line}
            </KText>
          ))}
        </Animated.View>
      )}
      {rows.map(({ name, type, description: outside, showDescriptionOutside }) => {
        // Only these two types get their description below the box, and only if the row asks for
        // it.
        const isSwitch = type === FormRowType.Switch || type === FormRowType.Checkbox;
        return (
          isSwitch &&
          !!showDescriptionOutside && (
            <View key={name} style={styles.outside}>
              <KSwitchRowDescription description={outside} />
            </View>
          )
        );
      })}
    </View>
  );
}

/**
 * Built once outside the component, so renders share the same animation objects.
 */
const entering = FadeInUp.duration(200).easing(Easing.out(Easing.quad));
const exiting = FadeOutUp.duration(200).easing(Easing.out(Easing.quad));

const styles = StyleSheet.create({
  column: { gap: 8 },
  // Aligned with the title of the section.
  error: { marginHorizontal: 26, marginTop: 8 },
  outside: { marginHorizontal: 6 },
});

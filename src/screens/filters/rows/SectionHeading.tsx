/*
 * Puts a title and a reset link on one line. The caller works out whether there is anything to
 * reset and does the resetting; this part only turns `canReset` into the link's disabled state.
 * `isSmall` changes size and colour together.
 */
import { StyleSheet, View } from 'react-native';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ResetLink } from './ResetLink';

type SectionHeadingProps = { title?: string; isSmall?: boolean; canReset: boolean; onReset: () => void };

/** A section's title with the link that empties the section. */
export function SectionHeading({ title, isSmall = false, canReset, onReset }: SectionHeadingProps) {
  const { colors } = useAppTheme();

  return (
    <View style={styles.heading}>
      <KText
        type={isSmall ? 'h-sm' : 'display-lg'}
        accessibilityRole="header"
        style={[styles.title, { color: isSmall ? colors.text200 : colors.text100 }]}
      >
        {title}
      </KText>
      <ResetLink disabled={!canReset} onPress={onReset} />
    </View>
  );
}

/**
 * The title may shrink, so a long one wraps instead of pushing the link off the line.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
});

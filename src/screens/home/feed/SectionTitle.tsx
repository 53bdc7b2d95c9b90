/*
 * Draws a section's title and an arrow as one press target; what a press opens is up to the
 * caller.
 */
import { StyleSheet, View } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { RightArrow } from '@/ui/icons/RightArrow';
import { TextWrapper } from '@/ui/text/TextWrapper';

type SectionTitleProps = { title: string; onPress: () => void };

/** The title of a feed section; a press shows all its ads. */
export const SectionTitle = ({ title, onPress }: SectionTitleProps) => (
  <CAction onPress={onPress} style={styles.action}>
    <View style={styles.line}>
      <TextWrapper color="text" numberOfLines={1} style={styles.title}>
        {title}
      </TextWrapper>
      <RightArrow size="inline" />
    </View>
  </CAction>
);

/**
 * A long title shrinks to one cut-off line, so the arrow stays in sight; a short one doesn't grow,
 * so the arrow follows right after it.
 */
const styles = StyleSheet.create({
  action: { paddingHorizontal: 16, paddingVertical: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { flexShrink: 1, fontSize: 18, fontWeight: '700' },
});

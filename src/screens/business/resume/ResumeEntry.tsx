/*
 * Renders one resume entry as up to four texts. An empty subtitle or date is left out, but a
 * description is left out only if it is `undefined`: an empty string still renders its text
 * element, so callers decide between the two.
 */
import { StyleSheet } from 'react-native';
import { TextWrapper } from '@/ui/text/TextWrapper';

export type ResumeEntryProps = { title?: string; subtitle?: string; date?: string; description?: string };

export const ResumeEntry = ({ title, subtitle, date, description }: ResumeEntryProps) => (
  <>
    <TextWrapper color="text" style={styles.title}>
      {title}
    </TextWrapper>
    {!!subtitle && (
      <TextWrapper color="text" style={styles.line}>
        {subtitle}
      </TextWrapper>
    )}
    {!!date && (
      <TextWrapper color="light" style={styles.line}>
        {date}
      </TextWrapper>
    )}
    {description !== undefined && (
      <TextWrapper color="text" style={styles.line}>
        {description}
      </TextWrapper>
    )}
  </>
);

const styles = StyleSheet.create({
  title: { fontSize: 17, fontWeight: '600' },
  line: { fontSize: 15 },
});

/*
 * Centres a message, with an optional picture for its outcome, on a scrollable page, so that a
 * text longer than the screen can still be read in full.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import Failure from '@/img/alert_failure.svg';
import Success from '@/img/alert_success.svg';
import Warning from '@/img/alert_warn.svg';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { ContainerElement } from './ContainerElement';

const pictures = { success: Success, warning: Warning, failure: Failure };

type InfoMessageViewProps = { message: string; icon?: keyof typeof pictures };

/** The result of a sent form: an icon and the server's message. */
export function InfoMessageView({ message, icon }: InfoMessageViewProps) {
  const Picture = icon && pictures[icon];

  // Line breaks arrive as HTML: `Saved.<br/>Thanks.` becomes two lines. `<br>` and `<br />` match
  // too, but the pattern is case-sensitive, and other tags are passed on as they are.
  return (
    <ContainerElement style={styles.fill}>
      <ScrollView contentContainerStyle={styles.content}>
        {Picture && <Picture width={56} height={56} style={styles.picture} />}
        <View style={styles.message}>
          <TextWrapper accessibilityRole="header" color="text" style={styles.text}>
            {message.replace(/<br ?\/?>/g, '\n')}
          </TextWrapper>
        </View>
      </ScrollView>
    </ContainerElement>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { marginVertical: 20 },
  message: { marginHorizontal: 24 },
  text: { fontSize: 20, textAlign: 'center' },
});

/*
 * Draws an attachment as an icon with a name beside it. The icon comes from the given address or,
 * if that is missing or empty, from the bundled drawing; both are 32 by 32 and tinted alike, so
 * the row looks the same either way.
 */
import { StyleSheet, View } from 'react-native';
import AttachmentIcon from '@/img/attachment.svg';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type MessageAttachmentProps = { icon?: string; name?: string; onPress?: () => void };

/** An attachment of a message, such as a resume. */
export function MessageAttachment({ icon, name, onPress }: MessageAttachmentProps) {
  const { colors } = useAppTheme();

  const attachment = (
    <View style={styles.row}>
      {icon ? (
        <CachedImage source={{ uri: icon }} tintColor={colors.text100} style={styles.icon} />
      ) : (
        <AttachmentIcon width={32} height={32} color={colors.text100} />
      )}
      <TextWrapper color="text" style={styles.name}>
        {name}
      </TextWrapper>
    </View>
  );
  // Without a handler the row stays a plain view, and nothing offers itself for a press.
  return onPress ? <CAction onPress={onPress}>{attachment}</CAction> : attachment;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  icon: { width: 32, height: 32 },
  name: { flexShrink: 1, fontSize: 16 },
});

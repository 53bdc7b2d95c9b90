/*
 * Draws a form's button for adding an attachment and, below it, the preview that the caller passes
 * in. The two are independent: a press handler brings the button, a preview node brings the
 * preview. The component holds no attachment itself, so the caller has to keep it and pass a new
 * preview when it changes.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import AttachmentIcon from '@/img/attachment.svg';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';

export type AttachmentProps = {
  /**
   * Left out, it gives way to the translated `add_attachment`; an empty text doesn't, and leaves
   * the icon without words.
   */
  attachmentButtonLabel?: string;
  /** Without it there is no button. */
  onAttachmentPress?: () => void;
  attachmentPreview?: ReactNode;
  /**
   * Blocks and dims the button only; the preview stays as it is.
   */
  attachmentDisabled?: boolean;
};

/** A form's attachment: the button that adds one, and its preview. */
export function AttachmentSection({
  attachmentButtonLabel,
  onAttachmentPress,
  attachmentPreview,
  attachmentDisabled,
}: AttachmentProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);

  // Has to stay below the hooks: React needs them in the same order at every render, and the
  // handler or preview may come and go.
  if (!onAttachmentPress && !attachmentPreview) return null;
  return (
    <View>
      {onAttachmentPress && (
        <TouchableOpacity
          accessibilityRole="button"
          disabled={attachmentDisabled}
          onPress={onAttachmentPress}
          style={[styles.button, attachmentDisabled && styles.disabled]}
        >
          <AttachmentIcon color={colors.text200} />
          <KText type="p-sm" style={{ color: colors.text200 }}>
            {attachmentButtonLabel ?? t('add_attachment')}
          </KText>
        </TouchableOpacity>
      )}
      {attachmentPreview}
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      gap: 8,
      marginLeft: 16,
      marginTop: 16,
      padding: 8,
      borderRadius: 20,
      backgroundColor: colors.bgPrimary,
    },
    disabled: { opacity: 0.5 },
  });

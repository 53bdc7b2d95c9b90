/*
 * Draws one notification: a picture for its type, the date and subject, an optional button, a dot
 * if it is new and a line below unless it is the last. The row doesn't navigate: a press hands the
 * action and objectId to onAction, and the list's screen decides where they lead.
 */
import type { FC } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import type { UserNotification } from '@/api/endpoints/notifications';
import type { Id } from '@/api/replies';
import { NotificationIcon } from '@/common/enums';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import Info from './notification_info.svg';
import Reminder from './notification_reminder.svg';
import Success from './notification_success.svg';
import Warning from './notification_warning.svg';

/**
 * Partial, so that a lookup may be undefined: types without an entry fall back to the Info drawing
 * in the row.
 */
const drawings: Partial<Record<string, FC<SvgProps>>> = {
  [NotificationIcon.Success]: Success,
  [NotificationIcon.Warning]: Warning,
  [NotificationIcon.Expired]: Reminder,
};

type NotificationRowProps = {
  notification: UserNotification;
  /**
   * Has to be worked out by the list, since a row doesn't know its own position.
   */
  isLast: boolean;
  onAction: (action: string, objectId?: Id) => void;
};

export function NotificationRow({ notification, isLast, onAction }: NotificationRowProps) {
  const styles = useStyles(makeStyles);
  const { type, date, subject, actionData, new: isNew } = notification;
  // The empty object covers a notification without actionData; title and action are then undefined
  // and no button appears.
  const { title, action, objectId } = actionData ?? {};
  const Drawing = drawings[type] ?? Info;

  // The button needs both a title and an action: with the title "Pay" and an empty action there is
  // none. The double negation matters, because React Native fails on an empty string that is
  // rendered outside a text element.
  return (
    <View style={styles.row}>
      <Drawing />
      <View style={styles.words}>
        <KText type="p-xxs" style={styles.date}>
          {date}
        </KText>
        <KText type="p-xs" style={styles.subject}>
          {subject}
        </KText>
        {!!title && !!action && (
          <KButton type="secondary" onPress={() => onAction(action, objectId)} style={styles.button}>
            <KText type="p-xxs" style={styles.buttonText}>
              {title}
            </KText>
          </KButton>
        )}
      </View>
      {!!isNew && <View style={styles.dot} />}
      {!isLast && <View style={styles.divider} />}
    </View>
  );
}

/**
 * The words take all the width that is left, which keeps the dot at the right edge. The divider is
 * positioned absolutely, so it takes no part in the row's layout or its gaps.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 10, paddingVertical: 16, paddingHorizontal: 24 },
    words: { flex: 1, gap: 10 },
    date: { color: colors.text300 },
    subject: { color: colors.text100 },
    button: { alignSelf: 'flex-start', paddingHorizontal: 16, paddingVertical: 8, borderRadius: 8 },
    buttonText: { color: colors.textBrand },
    dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.controlBrand100 },
    divider: { position: 'absolute', left: 20, right: 20, bottom: 0, height: 1, backgroundColor: colors.border100 },
  });

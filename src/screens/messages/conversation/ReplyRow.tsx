/*
 * Holds the field for a reply and its send button. The text belongs to the parent, while this row
 * decides whether it can be sent. The Enter handling and the button both end in `reply`, which
 * clears the field and dispatches the message; the button's path first takes care of the focus.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, TextInput, View } from 'react-native';
import type { ConversationDetail } from '@/api/endpoints/ConversationDetail';
import type { Id } from '@/api/replies';
import { isXiaomi } from '@/platform/deviceInfo';
import { enterSends } from '@/platform/enterSends';
import { keepFocus } from '@/platform/keepFocus';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { Unrecorded } from '@/ui/text/Unrecorded';
import { useTextGrowth } from '@/ui/text/useTextGrowth';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { MessageSendButton } from './MessageSendButton';
import { sendReply } from './sendReply';

type ReplyRowProps = {
  conversation: ConversationDetail;
  sid: Id;
  text: string;
  setText: (text: string) => void;
};

/** The field for an answer. */
export function ReplyRow({ conversation, sid, text, setText }: ReplyRowProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const field = useRef<TextInput>(null);
  // A ref and not state: focus changes needn't redraw the row, and `press` reads the latest value.
  const isOnButton = useRef(false);
  const growth = useTextGrowth(field, text);
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => getUserId(user));
  const { navigationTitle } = useRouteParams<'MessageViewScreen'>();
  // Only the check trims. A text of spaces can't be sent, but ' hi ' is passed on with its spaces.
  const isBlank = !text.trim();

  const reply = () => {
    const users = conversation.users ?? {};
    // Checked here too, since Enter doesn't pass through the disabled button. If the conversation
    // doesn't list the user, nothing is sent and the text stays.
    if (isBlank || !users[String(userId)]) return;
    // Object keys are strings, hence the conversion. With users 7 and 9 and the own id 7, this
    // finds the entry of 9.
    const other = Object.entries(users).find(([id]) => id !== String(userId))?.[1];
    // Clearing first loses nothing: `text` keeps this render's value, which the next line sends.
    setText('');
    dispatch(sendReply({ sid, name: navigationTitle ?? other?.name, text }));
  };

  const press = () => {
    // Sending disables the button. If it has the focus (reached by Tab), the field takes that over.
    if (isOnButton.current) field.current?.focus();
    // Must come after the focus has moved, because it empties the text and thereby disables the
    // button.
    reply();
  };

  return (
    <View style={styles.row}>
      <Unrecorded style={styles.fill}>
        <TextInput
          {...enterSends(reply)}
          ref={field}
          multiline
          value={text}
          onChangeText={setText}
          placeholder={t('type_your_message')}
          placeholderTextColor={colors.text400}
          style={[styles.field, growth]}
        />
      </Unrecorded>
      <View
        {...keepFocus}
        onFocus={() => (isOnButton.current = true)}
        onBlur={() => (isOnButton.current = false)}
        style={styles.button}
      >
        <MessageSendButton isDisabled={isBlank} onPress={press} />
      </View>
    </View>
  );
}

/**
 * The field grows from 40 to 130 in height, and `flex-end` keeps the button beside its last line.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      gap: 12,
      paddingVertical: 4,
      paddingHorizontal: 16,
      borderTopWidth: 1,
      borderTopColor: colors.border100,
    },
    fill: { flex: 1 },
    /** Grows with the text; a long one scrolls inside. */
    field: {
      minHeight: 40,
      maxHeight: 130,
      paddingTop: Platform.OS === 'ios' ? 12 : 10,
      paddingBottom: isXiaomi ? 30 : 10,
      fontFamily: 'Kelvo-Medium',
      fontSize: 15,
      fontWeight: '500',
      textAlignVertical: 'top',
      color: colors.text100,
      // No focus ring in browsers: the cursor shows the focus.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    button: { paddingBottom: isXiaomi ? 24 : 4 },
  });

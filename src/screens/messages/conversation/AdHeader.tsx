/*
 * Shows the title and picture of the ad above the messages. The row is built once and then either
 * returned as it is or wrapped in a press area, depending on the deletion flag and the ad's id.
 */
import { StyleSheet, View } from 'react-native';
import type { ConversationDetail } from '@/api/endpoints/ConversationDetail';
import { useOpenAbove } from '@/routing/useOpenAbove';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** The ad that a conversation is about; a press opens it, unless it is deleted. */
export function AdHeader({ conversation }: { conversation: ConversationDetail }) {
  const { colors } = useAppTheme();
  const openAbove = useOpenAbove();
  const { title, thumbnail, item_id: id, item_deleted } = conversation;
  // Makes '0' and 0 equal. A missing flag gives NaN, which is neither 1 nor 0: the title isn't
  // struck through, yet the row can't be pressed.
  const isDeleted = Number(item_deleted);
  // Has to stay below the hooks, which must run in every render.
  if (!title) return null;

  const row = (
    <View style={[styles.row, { borderBottomColor: colors.border100 }]}>
      {!!thumbnail && <CachedImage source={{ uri: thumbnail }} style={styles.picture} />}
      <TextWrapper
        color={isDeleted === 1 ? 'veryVeryLight' : 'text'}
        numberOfLines={2}
        style={isDeleted === 1 ? styles.deletedTitle : styles.title}
      >
        {title}
      </TextWrapper>
    </View>
  );
  if (isDeleted !== 0 || id === undefined) return row;

  // Hands over the id, picture and title already known from the conversation.
  const openAd = () =>
    openAbove('ItemViewScreen', {
      item: { id, thumb: thumbnail, title },
      noRelatedInfo: true,
      noUserInfo: true,
      hideContactInfo: false,
      isFromMessageTab: true,
    });
  return <CAction onPress={openAd}>{row}</CAction>;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
  },
  picture: { width: 48, height: 36, borderRadius: 4 },
  title: { flex: 1, fontSize: 16 },
  deletedTitle: { flex: 1, fontSize: 16, textDecorationLine: 'line-through' },
});

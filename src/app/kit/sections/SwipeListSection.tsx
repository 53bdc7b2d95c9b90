/*
 * Shows swipeable rows twice: in a list of ads, and as a single row outside any list. Deleting is
 * local: ids are collected in state and filtered out of the list, and no request is sent.
 */
import { useState } from 'react';
import { View } from 'react-native';
import Delete from '@/img/delete.svg';
import { ListItem } from '@/screens/ad/cards/ListItem';
import { SwipeableList } from '@/frames/swipe/SwipeableList';
import { SwipeableRow } from '@/frames/swipe/SwipeableRow';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useSomeAds } from '../useSomeAds';

export default function SwipeListSection() {
  const { colors } = useAppTheme();
  const [opened, setOpened] = useState(0);
  const [deleted, setDeleted] = useState<unknown[]>([]);
  // Shared by all the delete buttons. Called with the single row's id 0, it raises the count but
  // leaves that row in place, as only the list is filtered.
  const remove = ({ id }: { id: unknown }) => setDeleted((known) => [...known, id]);
  // Filtering comes before the cut to six, so the next ad moves up after a deletion: with eight
  // ads, deleting one still leaves six rows.
  const ads = useSomeAds()
    .filter(({ id }) => !deleted.includes(id))
    .slice(0, 6);

  return (
    <View style={{ marginHorizontal: -20 }}>
      <KText type="p-sm" style={{ color: colors.text300, marginHorizontal: 20 }}>
        Opened {opened}, deleted {deleted.length}
      </KText>
      <SwipeableList
        scrollEnabled={false}
        data={ads}
        numRightButtons={1}
        rightButtons={() => [
          { image: Delete, tintColor: colors.textError, accessibilityLabel: 'Delete', onPress: remove },
        ]}
        renderItem={({ item }) => <ListItem item={item} cardType="large" onPress={() => setOpened(opened + 1)} />}
      />
      <SwipeableRow
        item={{ id: 0 }}
        rightButtons={() => [{ image: Delete, backgroundColor: colors.controlError100, onPress: remove }]}
        leftButtons={() => [{ image: Delete, disabled: true, onPress: remove }]}
      >
        <KText type="p-md" style={{ color: colors.text100, padding: 20 }}>
          A row of its own
        </KText>
      </SwipeableRow>
    </View>
  );
}

/*
 * Opens stories by id, either from one button per entry of `stories` or from a choice in the
 * shared action sheet. Both ways end in the same `StoryViewScreen` route.
 */
import { View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { KButton } from '@/ui/buttons/KButton';
import { kActionSheetRef } from '@/ui/sheets/sheetRefs';

/** The stories of the local marketplace by their ids. */
const stories = { Article: 1, Grid: 3, 'Sections with tabs': 4, Ended: 99 };

export default function StorySection() {
  const openRoute = useOpenRoute();

  return (
    <View style={{ gap: 12 }}>
      {Object.entries(stories).map(([title, id]) => (
        <KButton key={id} type="secondary" title={title} onPress={() => openRoute('StoryViewScreen', { id })} />
      ))}
      <KButton
        type="tertiary"
        title="Choose in the action sheet"
        onPress={() =>
          kActionSheetRef.current?.open({
            title: 'Which story?',
            options: [{ title: 'The article' }, { title: 'The grid', type: 'secondary' }],
            // The sheet reports a position, so the ids must follow the order of `options`: 0 opens
            // story 1, the article, and 1 opens story 3, the grid.
            onSelect: (index) => openRoute('StoryViewScreen', { id: [1, 3][index] }),
          })
        }
      />
    </View>
  );
}

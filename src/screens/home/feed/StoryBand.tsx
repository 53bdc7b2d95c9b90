/*
 * Draws a strip of story tiles that scrolls sideways and decides where a tap leads. Stories whose
 * type is neither 0 nor 1 are dropped before drawing, so the tap handler has just two cases left:
 * type 0 opens the story viewer, type 1 starts a search built by `getStorySearch`. The band keeps
 * its fixed height even while the stories are missing, so the feed below doesn't jump when they
 * arrive.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { StoryTile } from '@/api/endpoints/AppInitData';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { startSearch } from '@/routing/startSearch';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { getStorySearch } from './getStorySearch';

/**
 * `String` lets the number 1 and the text "1" pass alike.
 */
const isKnownStory = ({ type }: StoryTile) => ['0', '1'].includes(String(type));

/** The stories at the top of the feed; without any, their space stays. */
export function StoryBand({ stories }: { stories?: StoryTile[] }) {
  const navigation = useNavigation<Navigation>();

  const open = (story: StoryTile) => {
    const { type, id, title } = story;
    // Converted for the same reason as in `isKnownStory`: "0" and 0 must both open the viewer.
    if (Number(type) === 0) openRoute(navigation, 'StoryViewScreen', { id, navigationTitle: title });
    else startSearch(navigation, getStorySearch(story));
  };

  return (
    <View style={styles.band}>
      {!!stories?.length && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {stories.filter(isKnownStory).map((story, position) => (
            <Tile key={`story-${position}`} story={story} onPress={() => open(story)} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * `bgcolor` and `color` are written without the leading "#", which is added here.
 */
function Tile({ story: { title, bgcolor, color, bgimg }, onPress }: { story: StoryTile; onPress: () => void }) {
  const { colors } = useAppTheme();

  return (
    <CAction onPress={onPress} style={[styles.tile, { backgroundColor: `#${bgcolor}` }]}>
      {!!bgimg && <CachedImage source={{ uri: bgimg }} style={styles.image} />}
      <TextWrapper numberOfLines={2} style={{ ...styles.title, color: color ? `#${color}` : colors.text100 }}>
        {title}
      </TextWrapper>
    </CAction>
  );
}

/**
 * At the default text size a title takes at most 6 + 2 × 18 = 42 of a tile's 120, and the picture
 * starts at 38%, about 46, so the two don't overlap.
 */
const styles = StyleSheet.create({
  band: { height: 200 },
  /** The chip strip lies over the top of the feed. */
  row: { paddingTop: 68, paddingHorizontal: 8 },
  tile: { width: 120, height: 120, marginHorizontal: 4, borderRadius: 8, overflow: 'hidden' },
  image: {
    position: 'absolute',
    top: '38%',
    bottom: 0,
    left: 0,
    right: 0,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
  },
  title: { paddingHorizontal: 8, paddingTop: 6, fontSize: 14, lineHeight: 18 },
});

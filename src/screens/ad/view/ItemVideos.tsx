/*
 * Lists an ad's videos as a strip of thumbnails that scrolls sideways; a press opens the player
 * screen with the video's id.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { settings } from '@/settings';
import { CachedImage } from '@/ui/images/CachedImage';
import { CAction } from '@/ui/buttons/CAction';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Play from './play.svg';

export function ItemVideos({ ids }: { ids: string[] }) {
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();

  // The ids serve as keys, so they must differ from each other. In the thumbnail's address an id
  // is encoded to stay one part of the path, 'a/b' becoming 'a%2Fb', while the player gets it
  // unchanged.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.row, { borderColor: colors.border100 }]}
      contentContainerStyle={styles.content}
    >
      {ids.map((videoId) => (
        <CAction
          key={videoId}
          accessibilityLabel="Video"
          event="playVideo"
          onPress={() => openRoute('YouTubeViewScreen', { videoId })}
          style={styles.video}
        >
          <CachedImage
            source={{ uri: `${settings.videoThumbnailOrigin}/vi/${encodeURIComponent(videoId)}/1.jpg` }}
            style={StyleSheet.absoluteFill}
          />
          {/* Without this view, browsers would draw the SVG beneath the picture. */}
          <View>
            <Play width={45} height={45} />
          </View>
        </CAction>
      ))}
    </ScrollView>
  );
}

/**
 * Without `flexGrow: 0` the scroll view could stretch to fill a taller parent; as it is, the
 * content is 90 + 2 * 12 = 114 high. The grey shows until the picture covers it, and `overflow`
 * clips the picture to the rounded corners.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, borderTopWidth: StyleSheet.hairlineWidth, borderBottomWidth: StyleSheet.hairlineWidth },
  content: { gap: 12, paddingVertical: 12, paddingHorizontal: 12 },
  video: {
    width: 120,
    height: 90,
    borderRadius: 4,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#ddd',
  },
});

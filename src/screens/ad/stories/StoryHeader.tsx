/*
 * Draws the top of a story from the server's data: the title and the optional text share one
 * colour, a cover follows if it has an address, and the tab strip comes last if show_tabs is set.
 * It holds no state: the chosen tab comes in as selectedTab and a new choice goes out through
 * selectTab, so the parent has to keep it.
 */
import { StyleSheet, View } from 'react-native';
import type { StoryData } from '@/api/endpoints/StoryData';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useFrameSize } from '@/ui/useFrameSize';
import { MenuStripTabComponent } from './MenuStripTabComponent';

type StoryHeaderProps = { story: StoryData; selectedTab?: string; selectTab: (tab?: string) => void };

/** Title, text and cover of a story, in its own colours, and its tabs. */
export function StoryHeader({ story, selectedTab, selectTab }: StoryHeaderProps) {
  const { width } = useFrameSize();
  const color = story.header_text_color;
  // The 32 is the cover's two side margins of 16. Three quarters of the rest is held between 300
  // and 600: a width of 390 gives 268.5 and so 300, 768 gives 552, and 1000 gives 726 and so 600.
  const coverHeight = Math.min(Math.max(0.75 * (width - 32), 300), 600);

  // The `!!` turns 0 or an empty string into false; React Native can't render a bare 0 outside a
  // text component.
  return (
    <>
      <View style={[styles.header, { backgroundColor: story.header_background_color }]}>
        <TextWrapper accessibilityRole="header" style={{ ...styles.title, color }}>
          {story.header_title}
        </TextWrapper>
        {!!story.header_body && <TextWrapper style={{ ...styles.body, color }}>{story.header_body}</TextWrapper>}
        {!!story.cover_url && (
          <CachedImage
            source={{ uri: story.cover_url }}
            resizeMode="contain"
            style={[styles.cover, { height: coverHeight }]}
          />
        )}
      </View>
      {!!story.show_tabs && (
        <MenuStripTabComponent
          data={story.tabs}
          selectedTab={selectedTab}
          selectTab={selectTab}
          tabBackgroundColor={story.tab_background_color}
          tabTextColor={story.tab_text_color}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  header: { paddingVertical: 20 },
  title: { marginHorizontal: 16, marginBottom: 20, fontSize: 26, fontWeight: '800', textAlign: 'center' },
  body: { marginHorizontal: 16, fontSize: 18, textAlign: 'center' },
  cover: { marginTop: 20, marginHorizontal: 16, borderRadius: 16 },
});

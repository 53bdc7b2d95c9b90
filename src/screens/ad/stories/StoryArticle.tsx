/*
 * Renders a story's article as a column of text blocks and pictures. `parseBody` splits the
 * string; a text block's type picks its style, and a picture block's number picks one of the
 * story's `article_image_` fields.
 */
import { StyleSheet, View } from 'react-native';
import type { StoryData } from '@/api/endpoints/StoryData';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useFrameSize } from '@/ui/useFrameSize';
import { parseBody } from './parseBody';

export const StoryArticle = ({ story, article }: { story: StoryData; article: string }) => (
  <View style={styles.body}>
    {parseBody(article).map((block, index) =>
      block.type === 'picture' ? (
        <ArticlePicture key={index} uri={story[`article_image_${block.number}`]} />
      ) : (
        <TextWrapper key={index} color="text" style={styles[block.type]}>
          {block.text}
        </TextWrapper>
      ),
    )}
  </View>
);

function ArticlePicture({ uri }: { uri?: string }) {
  // Takes off the body's padding of 20 on each side, then keeps the width within 300 to 420: a
  // frame of 390 gives 350, and a height of about 233.
  const width = Math.min(Math.max(useFrameSize().width - 40, 300), 420);
  if (!uri) return null;
  return <CachedImage source={{ uri }} style={[styles.picture, { width, height: Math.max((width * 2) / 3, 200) }]} />;
}

/**
 * Text blocks look up their style by type, so each text type needs an entry here, even the empty
 * `plain`.
 */
const styles = StyleSheet.create({
  body: { paddingVertical: 20, paddingHorizontal: 20 },
  plain: {},
  title: { marginBottom: 10, fontSize: 22, fontWeight: '600', textAlign: 'center' },
  subtitle: { marginBottom: 10, fontSize: 20, textAlign: 'center' },
  paragraph: { marginBottom: 12, fontSize: 17, lineHeight: 26, textAlign: 'center' },
  picture: { alignSelf: 'center', marginBottom: 20, borderRadius: 12 },
});

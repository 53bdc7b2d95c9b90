/*
 * Shows an ad's picture, title and price in a row. The picture decides the look: with one, the row
 * has no border, and without one it becomes a framed box. An empty price is left out together with
 * its line.
 */
import { StyleSheet, View } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import { CachedImage } from '@/ui/images/CachedImage';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

/**
 * Without an item, all three fields are undefined and an empty frame is drawn. The default covers
 * undefined only, not null.
 */
type PostInfoProps = { item?: Pick<ItemCardData, 'thumb' | 'title' | 'price'> };

/** The ad that a screen or sheet acts on. */
export function PostInfo({ item: { thumb, title, price } = {} }: PostInfoProps) {
  const styles = useStyles(makeStyles);

  return (
    <View style={[styles.row, thumb ? styles.pictured : styles.framed]}>
      {!!thumb && <CachedImage source={{ uri: thumb }} style={styles.picture} />}
      <View style={styles.texts}>
        <KText type="p-md" numberOfLines={1} style={styles.text}>
          {title}
        </KText>
        {!!price && (
          <KText type="h-lg" style={styles.text}>
            {price}
          </KText>
        )}
      </View>
    </View>
  );
}

/**
 * `texts` takes the width beside the picture, within which the title is cut to one line.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', overflow: 'hidden' },
    pictured: { paddingBottom: 12 },
    framed: { marginBottom: 16, padding: 12, borderWidth: 1, borderRadius: 12, borderColor: colors.border100 },
    picture: { width: 72, height: 72, marginRight: 16, borderRadius: 8 },
    texts: { flex: 1, justifyContent: 'center', gap: 4 },
    text: { color: colors.text100 },
  });

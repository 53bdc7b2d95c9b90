/*
 * Draws a picture field as a line with thumbnail, label, size hint and upload button. The row
 * holds no state: the value and the picking flag come in as props, and a press only reports the
 * row's name through `onOpenMediaPicker`. A new picture shows up when the parent passes a new
 * value or cache key.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/ui/Spinner';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { useFrameSize } from '@/ui/useFrameSize';
import { getImageUriWithCacheBust } from '../formValues';
import type { FormRowProps } from '../rows/FormRowProps';
import { getThumbnailSize } from './getThumbnailSize';
import type { PictureRowProps } from './PictureRowProps';

/**
 * Only these two layout props are taken from the ordinary rows. There is no `onChange`, as this
 * row can't change its value itself.
 */
type AssetFieldRowProps = PictureRowProps & Pick<FormRowProps, 'rowStyle' | 'lastRow'>;

/** A picture as a row: a thumbnail, its label, and a button to change it. */
export function AssetFieldRow({
  row,
  value,
  imageCacheKey,
  onOpenMediaPicker,
  isPicking,
  rowStyle,
  lastRow,
}: AssetFieldRowProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  // The thumbnail's size is worked out from the row and the frame's width, so it follows when that
  // width changes.
  const { width } = useFrameSize();
  // Undefined when there is no picture, and then the thumbnail is left out. The cache key changes
  // the address, so that a picture replaced under the same address is loaded again.
  const address = getImageUriWithCacheBust(value, imageCacheKey);

  // `rowStyle` comes last and so wins over the base style, including the border that `lastRow`
  // takes away.
  return (
    <View style={[styles.row, lastRow && styles.lastRow, rowStyle]}>
      {!!address && <CachedImage source={{ uri: address }} style={[styles.picture, getThumbnailSize(row, width)]} />}
      <View style={styles.texts}>
        <TextWrapper color="light" style={styles.label}>
          {row.label}
        </TextWrapper>
        {!!row.resinfo && (
          <TextWrapper color="veryLight" style={styles.size}>
            ({row.resinfo})
          </TextWrapper>
        )}
      </View>
      {isPicking && <Spinner />}
      <CAction
        accessibilityLabel={[t('upload'), row.label].filter(Boolean).join(' ')}
        hitSlop={12}
        onPress={() => onOpenMediaPicker(row.name)}
      >
        <TextWrapper color="action" style={styles.action}>
          {t('upload')}
        </TextWrapper>
      </CAction>
    </View>
  );
}

/**
 * `picture` caps both sides at 70, whatever `getThumbnailSize` returns. `texts` takes the free
 * width, which pushes the spinner and the button to the end of the line.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingVertical: 12,
      borderBottomWidth: 1,
      borderBottomColor: colors.border100,
    },
    lastRow: { borderBottomWidth: 0 },
    picture: { maxWidth: 70, maxHeight: 70 },
    texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
    label: { fontSize: 17 },
    size: { fontSize: 12 },
    action: { fontSize: 16 },
  });

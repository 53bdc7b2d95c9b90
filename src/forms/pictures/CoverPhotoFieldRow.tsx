/*
 * Draws a cover photo across the full width of its area, or a placeholder drawing when there is
 * none, with a button laid over the corner. Whether an address exists decides the picture, the
 * border, the button's wording and its color together. A press only hands the row's name to the
 * parent, which brings the new value back through props.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { getImageUriWithCacheBust } from '../formValues';
import { BusinessPageAssetThumbnail } from './BusinessPageAssetThumbnail';
import { ImageWithSkeleton } from './ImageWithSkeleton';
import { PictureButton } from './PictureButton';
import type { PictureRowProps } from './PictureRowProps';

export function CoverPhotoFieldRow({ row, value, imageCacheKey, onOpenMediaPicker, isPicking }: PictureRowProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  // An address of nothing but spaces trims to an empty string and so counts as no picture.
  const address = getImageUriWithCacheBust(value, imageCacheKey)?.trim();

  return (
    <View style={[styles.area, !address && styles.empty]}>
      {address ? (
        <ImageWithSkeleton imageUri={address} style={styles.cover} />
      ) : (
        <BusinessPageAssetThumbnail width={100} height={100} />
      )}
      <PictureButton
        title={t(address ? 'change' : 'upload_cover_photo')}
        label={row.label}
        isPicking={isPicking}
        onPress={() => onOpenMediaPicker(row.name)}
        style={[styles.button, !address && { backgroundColor: colors.controlBrand200 }]}
      />
    </View>
  );
}

/**
 * `overflow` clips the photo to the rounded corners, and the absolute position keeps the button
 * out of the centering.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    area: { height: 220, borderRadius: 20, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
    empty: { borderWidth: 1, borderColor: colors.border100 },
    cover: { width: '100%', height: '100%' },
    button: { position: 'absolute', right: 10, bottom: 10 },
  });

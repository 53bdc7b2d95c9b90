/*
 * Draws a logo in a centered square with a button below it, or a placeholder drawing in the same
 * square when there is no logo. The address decides both the picture and the button's wording. The
 * row keeps no state: a press reports the row's name to the parent, and the new logo arrives as a
 * prop.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { getImageUriWithCacheBust } from '../formValues';
import { BusinessPageAssetThumbnail } from './BusinessPageAssetThumbnail';
import { ImageWithSkeleton } from './ImageWithSkeleton';
import { PictureButton } from './PictureButton';
import type { PictureRowProps } from './PictureRowProps';

export function LogoFieldRow({ row, value, imageCacheKey, onOpenMediaPicker, isPicking }: PictureRowProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  // Trimmed so that an address of spaces alone is treated as missing and the placeholder is drawn.
  const address = getImageUriWithCacheBust(value, imageCacheKey)?.trim();

  return (
    <View style={styles.row}>
      {address ? (
        <ImageWithSkeleton imageUri={address} style={styles.logo} />
      ) : (
        <View style={[styles.logo, styles.empty]}>
          <BusinessPageAssetThumbnail width={50} height={50} />
        </View>
      )}
      <PictureButton
        title={t(address ? 'change' : 'upload_logo')}
        label={row.label}
        isPicking={isPicking}
        onPress={() => onOpenMediaPicker(row.name)}
      />
    </View>
  );
}

/**
 * `logo` sizes the picture and the placeholder alike, so the button stays in place when a logo is
 * added.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { alignItems: 'center', gap: 16, marginTop: 20 },
    logo: { width: 100, height: 100, borderRadius: 13 },
    empty: {
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.bgPrimary,
      borderWidth: 1,
      borderColor: colors.border100,
    },
  });

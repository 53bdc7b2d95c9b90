/*
 * Shows a document's photo with a delete button, or, without a photo, a button that adds one.
 * Adding and deleting take different paths: adding asks the parent to open the picker, while
 * deleting writes an empty value straight through `onChange`. The component keeps no state, so it
 * changes from one look to the other when the parent passes the new value.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Spinner } from '@/ui/Spinner';
import { CloseIcon } from '@/ui/icons/CloseIcon';
import { CachedImage } from '@/ui/images/CachedImage';
import { KText } from '@/ui/text/KText';
import { Unrecorded } from '@/ui/text/Unrecorded';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { getImageUriWithCacheBust } from '../formValues';
import type { FormRowProps } from '../rows/FormRowProps';
import type { PictureRowProps } from './PictureRowProps';

/**
 * `onChange` is needed here because the row empties its own value, unlike the other picture rows.
 */
type DocumentFieldRowProps = PictureRowProps & Pick<FormRowProps, 'onChange' | 'lastRow'>;

/** A photo of a document, or the button that adds one. */
export function DocumentFieldRow({
  row,
  value,
  onChange,
  imageCacheKey,
  onOpenMediaPicker,
  isPicking,
  lastRow,
}: DocumentFieldRowProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  // Decides between the two looks below. The cache key is worked into the address, so a photo
  // replaced under the same address is fetched again.
  const address = getImageUriWithCacheBust(value, imageCacheKey);
  // Shared by both looks, so the spacing and the line under the row stay the same when a photo is
  // added or removed.
  const block = [styles.block, lastRow && styles.lastRow];

  // The spinner exists only in this look, and so does the press that opens the picker. To replace
  // a photo, people delete it first and then add another.
  if (!address) {
    return (
      <View style={[block, styles.start]}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={[t('add_attachment'), row.label].filter(Boolean).join(' ')}
          activeOpacity={0.7}
          onPress={() => onOpenMediaPicker(row.name)}
          style={styles.add}
        >
          <KText type="p-lg" style={styles.title}>
            {t('add_attachment')}
          </KText>
          {isPicking && <Spinner color={colors.textBrand} />}
        </TouchableOpacity>
      </View>
    );
  }
  // A different root element from the one above, so React mounts it anew when a photo arrives and
  // the fade-in plays; removing the photo plays the fade-out.
  return (
    <Animated.View entering={FadeIn.duration(300)} exiting={FadeOut.duration(200)} style={block}>
      <View style={styles.preview}>
        <Unrecorded>
          <CachedImage
            accessibilityLabel={row.label}
            source={{ uri: address }}
            resizeMode="contain"
            style={styles.picture}
          />
        </Unrecorded>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={[t('delete'), row.label].filter(Boolean).join(' ')}
          activeOpacity={0.7}
          hitSlop={12}
          onPress={() => onChange('')}
          style={styles.remove}
        >
          <View style={[StyleSheet.absoluteFill, styles.shade]} />
          <View>
            <CloseIcon width={14} height={14} fill={colors.bgPrimary} />
          </View>
        </TouchableOpacity>
      </View>
    </Animated.View>
  );
}

/**
 * The shade behind the cross is a layer of its own, because an opacity on the button itself would
 * make the icon half transparent too. It fills the 24 by 24 button, whose `overflow` clips it to
 * the rounded corners. That button is small, so `hitSlop` widens the area that takes a touch.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    block: { paddingVertical: 20, borderBottomWidth: 1, borderBottomColor: colors.border100 },
    lastRow: { borderBottomWidth: 0 },
    start: { alignItems: 'flex-start' },
    add: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      borderRadius: 8,
      paddingVertical: 4,
      backgroundColor: colors.bgPrimary,
    },
    title: { color: colors.textBrand },
    preview: { borderRadius: 8, overflow: 'hidden', backgroundColor: colors.bgPrimary },
    picture: { width: '100%', height: 200 },
    remove: {
      position: 'absolute',
      top: 8,
      right: 8,
      width: 24,
      height: 24,
      borderRadius: 6,
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
    },
    shade: { backgroundColor: colors.text100, opacity: 0.5 },
  });

/*
 * Draws a faded picture with a small sign centred over it, in a frame whose size the caller sets
 * through `style`, and offers the whole to screen readers as one image. The picture lies
 * absolutely behind the sign, so it takes no part in the frame's layout.
 */
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/ui/images/CachedImage';
import { useSpoken } from '@/ui/text/useSpoken';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import NotUploaded from './not_uploaded.svg';

/** `name` tells screen readers which picture it is. */
type LostPictureProps = { uri?: string; name: string; style: StyleProp<ViewStyle> };

/** A photo or paper whose upload got no answer: pale, and with a sign. */
export function LostPicture({ uri, name, style }: LostPictureProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const label = `${name}, ${t('not_uploaded')}`;

  // `styles.frame` comes after the caller's style, so its centring wins, and `overflow` cuts the
  // picture at the caller's rounded corners.
  return (
    <View
      {...useSpoken(label)}
      accessible
      accessibilityRole="image"
      accessibilityLabel={label}
      style={[style, styles.frame]}
    >
      <CachedImage source={{ uri }} style={[StyleSheet.absoluteFill, styles.picture]} />
      <View style={styles.sign}>
        <NotUploaded color={colors.textInverse} />
      </View>
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
    picture: { opacity: 0.4 },
    sign: { padding: 6, borderRadius: 16, backgroundColor: colors.text100 },
  });

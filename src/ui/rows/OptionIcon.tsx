import { StyleSheet, View } from 'react-native';
import { CachedImage, type CachedImageProps } from '../images/CachedImage';

type OptionIconProps = {
  /** A colour ("#…") or a picture's address; any other text leaves the space empty, so that the labels stay aligned. */
  icon?: string;
  tint?: CachedImageProps['tintColor'];
};

/** The coloured dot or the picture in front of an option's label. */
export function OptionIcon({ icon = '', tint }: OptionIconProps) {
  if (icon.startsWith('#')) return <View style={[styles.room, styles.swatch, { backgroundColor: icon }]} />;
  if (icon.includes('http')) return <CachedImage source={{ uri: icon }} tintColor={tint} style={styles.picture} />;
  return <View style={styles.room} />;
}

const styles = StyleSheet.create({
  room: { width: 16, height: 16, marginRight: 8 },
  swatch: { borderRadius: 8, borderWidth: StyleSheet.hairlineWidth, borderColor: '#ccc' },
  picture: { width: 14, height: 14, marginLeft: 1, marginRight: 9 },
});

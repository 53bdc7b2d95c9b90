import { CachedImage } from '../images/CachedImage';
import { useAppTheme } from '../theme/useAppTheme';

/** The small picture in front of a row's title, in the colour of the text. */
export function MenuIconComponent({ img, size = 24 }: { img?: string | null; size?: number }) {
  const { colors } = useAppTheme();
  if (!img) return null;
  return (
    <CachedImage
      source={{ uri: img }}
      tintColor={colors.text100}
      style={{ width: size, height: size, marginRight: 6 }}
    />
  );
}

/*
 * Puts the children into a scrolling bottom sheet, with an optional picture on top. The caller
 * opens and closes it through `ref`, which goes straight to `KBottomSheet`.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet } from 'react-native';
import { FadingImage } from '../images/FadingImage';
import type { Theme } from '../theme/theme';
import { useStyles } from '../theme/useStyles';
import { useFrameSize } from '../useFrameSize';
import { KBottomSheet } from './KBottomSheet';
import type { KBottomSheetHandle } from './KBottomSheetHandle';
import { KBottomSheetScrollView } from './KBottomSheetScrollView';

type InformationSheetProps = { ref: Ref<KBottomSheetHandle>; name: string; picture?: string; children: ReactNode };

/** A sheet that explains something, below a picture as wide as itself. */
export function InformationSheet({ ref, name, picture, children }: InformationSheetProps) {
  // The limit made from `height` overrides the one in `KBottomSheet`: in a frame 800 high the
  // content takes at most 720 and scrolls beyond that.
  const { width, height } = useFrameSize();
  const styles = useStyles(makeStyles);

  return (
    <KBottomSheet ref={ref} name={name} handleColor="border100" maxDynamicContentSize={height - 80}>
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        {!!picture && <FadingImage source={{ uri: picture }} style={[styles.picture, { width }]} />}
        {children}
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

/**
 * The picture is wider than the padded content, so `alignSelf: 'center'` makes it reach equally
 * over the padding of 24 on both sides.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { backgroundColor: colors.bgPrimary, paddingHorizontal: 24, paddingBottom: 32 },
    picture: { height: 218, alignSelf: 'center', marginBottom: 12 },
  });

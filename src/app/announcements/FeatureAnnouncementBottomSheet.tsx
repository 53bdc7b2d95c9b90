/*
 * Shows a feature announcement in a bottom sheet that other code opens through
 * `featureAnnouncementBottomSheetRef`. The caller passes the whole content to `open`, which keeps
 * it in state and then opens the sheet through `useDelayedOpen`. Apart from the title and the
 * button, each part is drawn only if the content has it. The button closes the sheet and then
 * hands over to the caller's `onContinue`.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { openLink } from '@/platform/openAddress';
import { FadingImage } from '@/ui/images/FadingImage';
import { HTMLText } from '@/ui/text/HTMLText';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { type FeatureAnnouncementOpenArgs, featureAnnouncementBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { StarBulletPoint } from '@/ui/rows/StarBulletPoint';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { useFrameSize } from '@/ui/useFrameSize';
import { useSheetReference } from '@/ui/sheets/useSheetReference';
import { useStyles } from '@/ui/theme/useStyles';

/** Presents one new feature of the app, with a way to it. */
export function FeatureAnnouncementBottomSheet() {
  const { dark, colors } = useAppTheme();
  const { width, height } = useFrameSize();
  const styles = useStyles(makeStyles);
  const { sheetRef, open, close } = useDelayedOpen();
  // Empty until the first `open`, so every field can be undefined. Closing doesn't clear it, so
  // the content stays in place while the sheet slides out.
  const [args, setArgs] = useState<FeatureAnnouncementOpenArgs>({});
  const { title, description, benefits = [], outroText, footerInfoText, footerInfoLink, buttonText, onContinue } = args;
  // There is no fallback between the two: in the dark theme, an announcement with only `image` has
  // no picture.
  const picture = dark ? args.darkImage : args.image;

  useSheetReference(featureAnnouncementBottomSheetRef, {
    open: (next) => {
      // A call without content is ignored, so the sheet doesn't open empty.
      if (!next) return;
      // Replaces the earlier content as a whole, so no field of the last announcement is left
      // over. The `open` called next is the one from `useDelayedOpen`, not this method.
      setArgs(next);
      open();
    },
    close,
  });

  const goOn = () => {
    // Without `onContinue` the button does nothing, and the sheet stays open.
    if (!onContinue) return;
    close();
    // Lets the sheet start to close before the caller goes on, for example to another screen. The
    // callback is the one from the moment of the press, even if new content arrives within the 100
    // ms.
    setTimeout(onContinue, 100);
  };

  // The sheet grows with its content up to 80 below the frame's height: in a frame 800 high it
  // stops at 720, and the rest scrolls. Positions can serve as keys because the benefits are
  // replaced as a list and hold no state here.
  return (
    <KBottomSheet
      ref={sheetRef}
      name="featureAnnouncementBottomSheet"
      handleIndicatorStyle={styles.handle}
      maxDynamicContentSize={height - 80}
    >
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        {!!picture && <FadingImage source={{ uri: picture }} style={[styles.picture, { width }]} />}
        <KText type="h-xl" accessibilityRole="header" style={styles.title}>
          {title}
        </KText>
        {!!description && (
          <View style={styles.block}>
            <HTMLText html={description} baseStyle={styles.text} boldColor={colors.text100} />
          </View>
        )}
        {benefits.length > 0 && (
          <View style={[styles.block, styles.benefits]}>
            {benefits.map((benefit, position) => (
              <View key={position} style={styles.benefit}>
                <View style={styles.bullet}>
                  <StarBulletPoint color={colors.controlBrand100} style={styles.star} />
                </View>
                <View style={styles.benefitText}>
                  <HTMLText html={benefit} baseStyle={styles.text} />
                </View>
              </View>
            ))}
          </View>
        )}
        {!!outroText && <HTMLText html={outroText} baseStyle={styles.text} />}
        {!!footerInfoText && (
          <TouchableOpacity
            accessibilityRole="link"
            activeOpacity={0.7}
            hitSlop={10}
            style={styles.link}
            onPress={() => footerInfoLink && openLink(footerInfoLink)}
          >
            <KText type="p-md" style={styles.linkText}>
              {footerInfoText}
            </KText>
          </TouchableOpacity>
        )}
        <KButton fullWidth type="primary" title={buttonText} style={styles.button} onPress={goOn} />
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

/**
 * The picture is as wide as the frame, but the content has a padding of 24 on each side. In a
 * frame 390 wide, `alignSelf: 'center'` lets it reach 24 past the 342 of content on both sides,
 * from edge to edge. `flex: 1` on `benefitText` makes long text wrap beside the bullet.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    handle: { backgroundColor: colors.border100 },
    content: { backgroundColor: colors.bgPrimary, paddingHorizontal: 24, paddingBottom: 32 },
    picture: { height: 218, alignSelf: 'center', marginBottom: 12 },
    title: { color: colors.text100, marginTop: 6, marginBottom: 12 },
    block: { marginBottom: 18 },
    text: { color: colors.text100 },
    benefits: { gap: 12 },
    benefit: { flexDirection: 'row', gap: 12 },
    bullet: { width: 24, height: 24, alignItems: 'center' },
    star: { marginTop: 3 },
    benefitText: { flex: 1 },
    link: { alignSelf: 'flex-start', marginTop: 4 },
    linkText: { color: colors.textBrand },
    button: { marginTop: 32 },
  });

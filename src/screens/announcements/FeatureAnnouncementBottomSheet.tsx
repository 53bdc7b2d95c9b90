/*
 * A bottom sheet that is mounted once and filled anew by each `open` call on
 * `featureAnnouncementBottomSheetRef`. The arguments go into state, from which the whole sheet
 * renders: theme-dependent picture, title, texts, benefits, footer link and button. The button
 * closes the sheet and then runs the `onContinue` that came with the arguments, so the caller
 * decides where it leads.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { openLink } from '@/platform/openAddress';
import { HTMLText } from '@/ui/text/HTMLText';
import { InformationSheet } from '@/ui/sheets/InformationSheet';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { type FeatureAnnouncementOpenArgs, featureAnnouncementBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { StarPoint } from '@/ui/rows/StarPoint';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { useSheetReference } from '@/ui/sheets/useSheetReference';
import { useStyles } from '@/ui/theme/useStyles';

/** Presents one new feature of the app, with a button that opens it. */
export function FeatureAnnouncementBottomSheet() {
  const { dark, colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const { sheetRef, open, close } = useDelayedOpen();
  const [args, setArgs] = useState<FeatureAnnouncementOpenArgs>({});
  // Before the first `open` all of these are undefined, hence the default for `benefits`. The
  // optional texts are left out when empty. The footer text shows even without `footerInfoLink`,
  // but a tap on it then does nothing.
  const { title, description, benefits = [], outroText, footerInfoText, footerInfoLink, buttonText, onContinue } = args;

  useSheetReference(featureAnnouncementBottomSheetRef, {
    open: (next) => {
      // A call without arguments neither opens the sheet nor replaces what it holds.
      if (!next) return;
      // The arguments stay in state after closing, so the content doesn't vanish while the sheet
      // is leaving.
      setArgs(next);
      open();
    },
    close,
  });

  const goOn = () => {
    // Without `onContinue` a press has no effect at all: the sheet stays open.
    if (!onContinue) return;
    close();
    // Waits 100 ms after the closing has begun, so that whatever `onContinue` opens doesn't start
    // in the same moment as the sheet's exit.
    setTimeout(onContinue, 100);
  };

  return (
    <InformationSheet ref={sheetRef} name="featureAnnouncementBottomSheet" picture={dark ? args.darkImage : args.image}>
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
            <StarPoint key={position}>
              <HTMLText html={benefit} baseStyle={styles.text} />
            </StarPoint>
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
    </InformationSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    title: { color: colors.text100, marginTop: 6, marginBottom: 12 },
    block: { marginBottom: 18 },
    text: { color: colors.text100 },
    benefits: { gap: 12 },
    link: { alignSelf: 'flex-start', marginTop: 4 },
    linkText: { color: colors.textBrand },
    button: { marginTop: 32 },
  });

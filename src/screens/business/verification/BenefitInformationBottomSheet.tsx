/*
 * Shows a sheet that presents the benefits of a verification and continues when its button is
 * pressed. A parent calls open on the ref with the data and an optional callback; both are kept in
 * one state, from which the sheet is drawn. While there is nothing to show, an activity indicator
 * takes the place of the content. Pressing the button closes the sheet and then runs the callback.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BenefitInformationData } from '@/api/endpoints/BenefitInformationData';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { KButton } from '@/ui/buttons/KButton';
import { StarPoint } from '@/ui/rows/StarPoint';
import { InformationSheet } from '@/ui/sheets/InformationSheet';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { BulletListContent } from './BulletListContent';

type Callbacks = { onContinue?: () => void };

/**
 * The callbacks are optional: without onContinue, the button just closes the sheet.
 */
export type BenefitInformationHandle = SheetHandle<[data: BenefitInformationData, callbacks?: Callbacks]>;

/** Explains the benefits and conditions of verifying a company, with a button to start. */
export function BenefitInformationBottomSheet({ ref }: { ref: Ref<BenefitInformationHandle> }) {
  const { dark } = useAppTheme();
  const { sheetRef, open, close } = useDelayedOpen();
  // Starts empty, because the sheet is rendered before anyone calls open.
  const [{ data, onContinue }, setArgs] = useState<Callbacks & { data?: BenefitInformationData }>({});
  // Data without a success field counts as successful. With success false, shown is undefined, so
  // neither the picture nor the texts of that answer are used and the indicator appears.
  const shown = data?.success === undefined || data.success ? data : undefined;
  const { image, darkimage } = shown ?? {};

  // Each call replaces the whole state, so an onContinue from an earlier call isn't kept when the
  // next one brings none. The state is set before the sheet is told to open, so that it opens with
  // the new data and not the old.
  useImperativeHandle(ref, () => ({
    open: (next, callbacks) => {
      setArgs({ ...callbacks, data: next });
      open();
    },
    close,
  }));

  // Closes first, so that the sheet is already on its way out when the callback opens another
  // screen.
  const goOn = () => {
    close();
    onContinue?.();
  };

  // The dark picture needs a dark theme and both images; otherwise the normal one is used. In a
  // dark theme, image "a" with darkimage "b" gives "b", and "a" alone gives "a".
  return (
    <InformationSheet
      ref={sheetRef}
      name="benefitInformationBottomSheet"
      picture={(image && dark && darkimage) || image}
    >
      {shown ? (
        <Benefits {...shown} onContinue={goOn} />
      ) : (
        <View style={{ alignItems: 'center' }}>
          <KActivityIndicator />
        </View>
      )}
    </InformationSheet>
  );
}

type BenefitsProps = BenefitInformationData & { onContinue: () => void };

/**
 * Missing lists default to empty, and their blocks are then left out, as is an empty subtitle. The
 * button is always there, as the way to go on, and reads "Continue" if the server sends no label
 * or an empty one.
 */
function Benefits({
  title,
  description,
  benefits = [],
  subtitle,
  requirements = [],
  button,
  onContinue,
}: BenefitsProps) {
  const styles = useStyles(makeStyles);

  return (
    <View style={styles.content}>
      <KText type="display-xl" accessibilityRole="header" style={styles.text}>
        {title}
      </KText>
      <KText type="p-md" style={styles.text}>
        {description}
      </KText>
      {benefits.length > 0 && (
        <View style={styles.benefits}>
          {benefits.map((benefit, position) => (
            <StarPoint key={position}>
              <KText type="p-sm" style={styles.text}>
                {benefit.title}
              </KText>
            </StarPoint>
          ))}
        </View>
      )}
      {!!subtitle && (
        <KText type="p-md" style={[styles.text, styles.subtitle]}>
          {subtitle}
        </KText>
      )}
      {requirements.length > 0 && <BulletListContent items={requirements} listStyle={styles.requirements} />}
      <KButton
        fullWidth
        type="primary"
        title={button?.label || 'Continue'}
        numberOfLines={1}
        style={styles.button}
        onPress={onContinue}
      />
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { gap: 12, marginTop: 6 },
    text: { color: colors.text100 },
    benefits: { gap: 12, marginVertical: 6 },
    subtitle: { fontWeight: '700' },
    requirements: { gap: 2 },
    button: { marginTop: 20 },
  });

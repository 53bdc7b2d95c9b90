/*
 * Lists three numbered steps for paying at a terminal, with the wallet number at the end of the
 * second.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

/** How to pay at a terminal, by the wallet's number. */
export function TerminalSteps({ of, walletNumber }: { of: 'telcell' | 'easypay'; walletNumber: string }) {
  // `of` is the first part of the translation keys: "telcell" gives `telcell_info_step1` to
  // `telcell_info_step3`. A new terminal needs all three texts under its own name.
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);

  // Step 2 alone is selectable, so that the number can be copied. The number is nested in the
  // step's text to stay on the same line.
  return (
    <View style={styles.steps}>
      <KText type="p-sm" style={styles.step}>
        1. {t(`${of}_info_step1`)}
      </KText>
      <KText type="p-sm" selectable style={styles.step}>
        2. {t(`${of}_info_step2`)} <KText style={styles.number}>{walletNumber}</KText>
      </KText>
      <KText type="p-sm" style={styles.step}>
        3. {t(`${of}_info_step3`)}
      </KText>
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    steps: { gap: 16 },
    step: { color: colors.text200 },
    number: { color: colors.textBrand },
  });

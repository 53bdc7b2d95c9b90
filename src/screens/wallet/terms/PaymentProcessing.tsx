/*
 * Shows a spinner with a text below it, centred on a cover over whatever its parent holds; the
 * parent mounts it for as long as it's needed.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { SpokenText } from '@/ui/text/SpokenText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

/** Covers its parent, a screen or a sheet's content, while a payment is processed. */
export function PaymentProcessing() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);

  return (
    <View style={styles.cover}>
      <KActivityIndicator hasWords />
      <SpokenText type="p-lg" style={styles.text}>
        {t('payment_processing')}
      </SpokenText>
    </View>
  );
}

/**
 * `absoluteFill` takes the cover out of the layout and stretches it to the parent's edges, and
 * `zIndex` lifts it over siblings that come later.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    cover: {
      ...StyleSheet.absoluteFill,
      zIndex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 20,
      backgroundColor: colors.bgPrimary,
    },
    text: { color: colors.text100, textAlign: 'center' },
  });

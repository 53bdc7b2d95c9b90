import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { appVersion } from '@/platform/deviceInfo';
import { settings } from '@/settings';
import { KText } from '@/ui/text/KText';
import { LogoImage } from '@/ui/images/LogoImage';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

export function SettingsFooter() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);

  return (
    <View style={styles.footer}>
      <View style={styles.logo}>
        <LogoImage width={100} height={40} />
        <KText type="p-xxs" style={[styles.text, styles.version]}>
          {appVersion}
        </KText>
      </View>
      <KText type="p-xxs" style={styles.text}>
        {settings.copyright.replace('{{year}}', String(new Date().getFullYear()))}
      </KText>
      <KText type="p-xxs" style={styles.text}>
        {t('copyright_text')}
      </KText>
    </View>
  );
}

/**
 * The version moves 12 back into the logo's box, so it starts at 88 of the 100, level with the
 * box's bottom edge.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    footer: { alignItems: 'center', marginVertical: 20 },
    logo: { flexDirection: 'row', alignItems: 'flex-end', marginBottom: 12 },
    text: { color: colors.text400, textAlign: 'center' },
    version: { marginLeft: -12 },
  });

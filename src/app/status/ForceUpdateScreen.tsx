/*
 * Draws a full page with the logo on top, a drawing and two texts in the middle, and at the bottom
 * one button that calls `openUpdatePage`. It does no navigation itself, so whatever shows the page
 * also decides when it goes away. Theme colors are applied inline, while the fixed measures sit in
 * the style sheet.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { openUpdatePage } from '@/platform/openUpdatePage';
import { FormButton } from '@/ui/buttons/FormButton';
import { LogoImage } from '@/ui/images/LogoImage';
import { UpdateDrawing } from '@/ui/images/UpdateDrawing';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Shown when this version is too old for the server: people can only update the app. */
export default function ForceUpdateScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (
    <SafeAreaView style={[styles.page, { backgroundColor: colors.bgPrimary }]}>
      <View style={styles.logo}>
        <LogoImage width={136} height={60} />
      </View>
      <View style={styles.middle}>
        <UpdateDrawing width="100%" style={styles.drawing} />
        <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
          {t('force_update_title')}
        </TextWrapper>
        <TextWrapper color="text" style={styles.description}>
          {t('force_update_description')}
        </TextWrapper>
      </View>
      <View style={styles.button}>
        <FormButton label={t('update_app')} onPress={openUpdatePage} />
      </View>
    </SafeAreaView>
  );
}

/**
 * `middle` takes the free height, which keeps the button at the bottom. It stretches because the
 * page centers its children, and the drawing's width of 100% needs a full-width parent. On a
 * screen 360 wide the padding leaves 280, so the drawing is about 181 high; on short screens it
 * shrinks and the texts keep their room.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingHorizontal: 40, paddingTop: 24, paddingBottom: 16 },
  /** Balances the margin at the right of `LogoImage`. */
  logo: { marginLeft: 18 },
  middle: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  drawing: { aspectRatio: 328 / 212, flexShrink: 1 },
  title: { fontSize: 24, fontWeight: '700', textAlign: 'center', marginTop: 32 },
  description: { fontSize: 16, fontWeight: '500', textAlign: 'center', marginTop: 12 },
  button: { alignSelf: 'stretch', marginTop: 20 },
});

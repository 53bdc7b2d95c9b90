/*
 * Draws a title, an icon with a text, and a login button for a tab that needs an account. The
 * caller gives translation keys, a drawing and a touch point, and the button passes that touch
 * point to the login sheet. The page also brings the tab bar back on mount and pads itself by the
 * bar's height, since the bar floats over it.
 */
import { type FC, useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { SvgProps } from 'react-native-svg';
import { useTabBar } from '@/frames/useTabBar';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { loginBottomSheetRef, type LoginTouchPoint } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

type LoginGateConfig = {
  /** A translation key, as is `text`. */
  title: string;
  text: string;
  /**
   * A component rather than an element, so that the page can give it a style.
   */
  icon: FC<SvgProps>;
  /** Tells the login sheet, and analytics, where people were asked to log in. */
  trackingValue: LoginTouchPoint;
};

/** Shown to signed-out people in place of a tab. */
export function ProtectedScreen({ title, text, icon: Icon, trackingValue }: LoginGateConfig) {
  // The props arrive as keys because `tabRoutes` creates these elements once, at load; translating
  // them here follows the current language.
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const { tabBarHeight, showTabBar } = useTabBar();
  const styles = useStyles(makeStyles);

  // Calls the latest `showTabBar` without making it a dependency, so the effect runs on mount and
  // not whenever that function changes.
  const bringTabBarBack = useEffectEvent(showTabBar);
  useEffect(() => bringTabBarBack(), []);

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: tabBarHeight }]}>
      <KText type="h-2xl" accessibilityRole="header" style={styles.title}>
        {t(title)}
      </KText>
      <View style={styles.body}>
        <Icon style={styles.icon} />
        <KText type="p-md" style={styles.text}>
          {t(text)}
        </KText>
      </View>
      <View style={styles.action}>
        <KButton
          type="secondary"
          size="medium"
          title={t('login')}
          onPress={() => loginBottomSheetRef.current?.open(trackingValue)}
        />
      </View>
    </View>
  );
}

/**
 * `body` takes the free height, which puts the button right above the tab bar. On short screens
 * the icon shrinks, so that the text keeps its room.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.bgPrimary },
    title: { color: colors.text100, paddingHorizontal: 20, paddingTop: 32 },
    body: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 40 },
    icon: { flexShrink: 1 },
    text: { color: colors.text100, textAlign: 'center', marginTop: 28, marginBottom: 24 },
    action: { paddingHorizontal: 20, paddingBottom: 12 },
  });

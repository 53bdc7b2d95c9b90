/*
 * Draws the bar and the large title over the account menu, and tells the screen how tall they are.
 * Each is measured on layout; when both heights are known, an effect stores their sum, less the
 * overlap, through `useNavBar`, and `AccountMenu` pads its content by it. The same hook supplies
 * the scroll offset, which drives three animated styles: the name and picture fade in, a logo's
 * corners tighten, and the title slides up behind the bar.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AccountMenuBusiness, AccountMenuPerson } from '@/api/endpoints/AccountMenuData';
import { NotificationBell } from '@/frames/header/NotificationBell';
import { useNavBar } from '@/frames/useNavBar';
import { useOpenRoute } from '@/routing/openRoute';
import { CachedImage } from '@/ui/images/CachedImage';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { useHeight } from '@/ui/useHeight';
import SettingsIcon from './icons/settings.svg';

/** How much of the title's bottom padding isn't counted in `largeHeaderHeight`. */
const OVERLAP = 12;

/**
 * Either may be missing, and its fields then read as undefined. Where both have a name or a
 * picture, the business's is shown.
 */
type AccountScreenHeaderProps = { personalData?: AccountMenuPerson; businessData?: AccountMenuBusiness };

/** The bar and large title above the menu. Name and picture fade into the bar as the profile card scrolls away. */
export function AccountScreenHeader({ personalData = {}, businessData = {} }: AccountScreenHeaderProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const { top } = useSafeAreaInsets();
  const { rawScrollY, setLargeHeaderHeight } = useNavBar();
  const openRoute = useOpenRoute();
  // Zero means not measured yet. The bar keeps its first height that isn't zero and ignores later
  // ones, while the title's height below follows each measurement.
  const [barHeight, setBarHeight] = useState(0);
  const [titleHeight, setTitleHeight] = useState(0);
  const { logo } = businessData;

  // Waits for both heights, so that half a sum is never stored. A bar of 90 and a title of 60, for
  // example, give 90 + 60 - 12 = 138.
  useEffect(() => {
    if (barHeight && titleHeight) setLargeHeaderHeight(barHeight + titleHeight - OVERLAP);
  }, [barHeight, titleHeight, setLargeHeaderHeight]);

  // Invisible up to an offset of 100 and opaque from 140; at 120 the opacity is 0.5. Clamping
  // keeps it at 0 when the content is pulled down past its top.
  const identity = useAnimatedStyle(() => ({
    opacity: interpolate(rawScrollY.get(), [100, 140], [0, 1], Extrapolation.CLAMP),
  }));
  // A logo's corner radius goes from 9 to 4 over the first 28 points, so it is 6.5 at an offset of
  // 14. An avatar stays a circle, since 999 is far more than half its width.
  const picture = useAnimatedStyle(() => ({
    borderRadius: logo ? interpolate(rawScrollY.get(), [0, 28], [9, 4], Extrapolation.CLAMP) : 999,
  }));
  const title = useAnimatedStyle(() => {
    // The title moves up point for point with the content and stops after its own height plus 40.
    // With a height of 60 the way is 100, so an offset of 150 still moves it by only 100, and a
    // negative offset doesn't move it at all.
    const way = titleHeight + 40;
    return { transform: [{ translateY: -interpolate(rawScrollY.get(), [0, way], [0, way], Extrapolation.CLAMP) }] };
  });

  return (
    <View style={styles.header}>
      <View
        {...useHeight((height) => setBarHeight((known) => known || height))}
        style={[styles.bar, { paddingTop: top }]}
      >
        <Animated.View aria-hidden style={[styles.identity, styles.row, identity]}>
          <Animated.View style={[styles.picture, picture]}>
            <CachedImage source={{ uri: logo || personalData.avatar }} style={StyleSheet.absoluteFill} />
          </Animated.View>
          <KText type="h-lg" numberOfLines={1} maxFontSizeMultiplier={1.25} style={styles.name}>
            {businessData.name || personalData.name}
          </KText>
        </Animated.View>
        <View style={[styles.buttons, styles.row]}>
          <NotificationBell count={personalData.unreadNotificationsCount} color={colors.text100} />
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={t('settings')}
            hitSlop={8}
            onPress={() => openRoute('SettingsScreen')}
          >
            <SettingsIcon color={colors.text100} />
          </TouchableOpacity>
        </View>
      </View>
      <Animated.View {...useHeight(setTitleHeight)} style={[styles.title, title]}>
        <KText type="h-2xl" accessibilityRole="header" style={styles.titleText}>
          {t('my_account')}
        </KText>
      </Animated.View>
    </View>
  );
}

/**
 * The bar's `zIndex` and opaque background hide the title as it slides beneath. The header's
 * `box-none` and the title's `none` let touches through to the menu, while the buttons in the bar
 * still receive theirs.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    header: {
      position: 'absolute',
      // Begins a little above the menu, so that Android's screen reader reads the header first.
      top: -1,
      paddingTop: 1,
      left: 0,
      right: 0,
      zIndex: 1,
      pointerEvents: 'box-none',
    },
    bar: {
      zIndex: 1,
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: 'flex-start',
      paddingHorizontal: 20,
      paddingBottom: 8,
      backgroundColor: colors.bgSecondary,
    },
    row: { flexDirection: 'row', alignItems: 'center', marginTop: Platform.OS === 'ios' ? 0 : 10 },
    identity: { flexShrink: 1, gap: 8, paddingRight: 4 },
    picture: { width: 36, height: 36, overflow: 'hidden', backgroundColor: colors.bgSecondary },
    name: { flexShrink: 1, color: colors.text100 },
    buttons: { height: 36, gap: 16 },
    /** In line with the texts of the cards below. */
    title: { pointerEvents: 'none', paddingLeft: 22, paddingBottom: 24 },
    titleText: { fontSize: 26, color: colors.text100 },
  });

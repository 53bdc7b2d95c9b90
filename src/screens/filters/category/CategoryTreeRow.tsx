/*
 * Draws one row of the category sheet, set in by its level, with a picture if asked for and a
 * check mark when selected. Rows fade in from the left, and those that stay glide to their new
 * place when the list changes. Whether a row or check mark also fades out depends on the sheet
 * being open.
 */
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  FadeInLeft,
  FadeInRight,
  FadeOutLeft,
  FadeOutRight,
  LinearTransition,
} from 'react-native-reanimated';
import { pressedState } from '@/platform/pressedState';
import { CheckmarkIcon } from '@/ui/icons/CheckmarkIcon';
import { CachedImage } from '@/ui/images/CachedImage';
import { CAction } from '@/ui/buttons/CAction';
import { KSvg } from '@/ui/images/KSvg';
import { KText } from '@/ui/text/KText';
import { useIsSheetOpen } from '@/ui/sheets/SheetContent';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import type { CategoryEntry } from './categoryEntries';

type CategoryTreeRowProps = { entry: CategoryEntry; hasIcon: boolean; isSelected: boolean; onPress: () => void };

export function CategoryTreeRow({ entry, hasIcon, isSelected, onPress }: CategoryTreeRowProps) {
  const { colors } = useAppTheme();
  // When the sheet isn't open, rows and check marks are removed at once, without an exit
  // animation.
  const isSheetOpen = useIsSheetOpen();

  // The indent grows by 12 a level: 20 at level 0, and 20 + 12 * 3 = 56 at level 3.
  return (
    <Animated.View entering={entering} exiting={isSheetOpen ? exiting : undefined} layout={moving}>
      <CAction
        {...pressedState(isSelected)}
        onPress={onPress}
        style={[styles.row, { paddingLeft: 20 + 12 * entry.level }]}
      >
        {hasIcon && <CategoryPicture entry={entry} />}
        <KText type={isSelected ? 'display-lg' : 'p-lg'} style={[styles.title, { color: colors.text200 }]}>
          {entry.title}
        </KText>
        {isSelected && (
          <Animated.View entering={checking} exiting={isSheetOpen ? unchecking : undefined} style={styles.check}>
            <CheckmarkIcon color={colors.text100} />
          </Animated.View>
        )}
      </CAction>
    </Animated.View>
  );
}

/**
 * Drawings come before the plain `icon`. They have a version for each theme and keep their own
 * colours, while the icon is a single image tinted to suit the theme.
 */
function CategoryPicture({ entry: { icon, svgIcon, svgIconDarkMode } }: { entry: CategoryEntry }) {
  const { dark, colors } = useAppTheme();

  if (svgIcon || svgIconDarkMode) {
    return (
      <View style={[styles.drawing, { backgroundColor: colors.bgSecondary }]}>
        <KSvg uri={dark ? svgIconDarkMode : svgIcon} width={24} height={24} />
      </View>
    );
  }
  // Without any picture no space is reserved, so the title starts at the row's indent.
  if (!icon) return null;
  return (
    <CachedImage
      source={{ uri: icon }}
      resizeMode="contain"
      tintColor={dark ? '#FFFFFF' : '#0E0F21'}
      style={styles.picture}
    />
  );
}

/**
 * In ms, for the fades; the move of the remaining rows is a spring and doesn't use it.
 */
const DURATION = 240;
const easing = Easing.out(Easing.quad);
/**
 * The animations are built once here and shared by the rows, not made again on each render.
 */
const entering = FadeInLeft.duration(DURATION).easing(easing);
const exiting = FadeOutLeft.duration(DURATION);
/**
 * The low mass makes the spring quick, so rows settle soon after a level opens or closes.
 */
const moving = LinearTransition.springify().damping(18).mass(0.4);
const checking = FadeInRight.duration(DURATION);
const unchecking = FadeOutRight.duration(DURATION);

/**
 * The title takes the free width and so pushes the check mark to the right edge. A drawing takes
 * 32 + 8 = 40 and a picture 26 + 12 = 38, so titles start at nearly the same place with either.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12, paddingRight: 20 },
  title: { flex: 1, fontSize: 16 },
  drawing: {
    width: 32,
    height: 32,
    marginRight: 8,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: 26, height: 26, marginRight: 12 },
  check: { marginLeft: 8 },
});

/*
 * Draws one of a fixed set of header icons as a button. The type selects the picture, its size and
 * its padding from `looks`, and the theme supplies the badge's colours. Without a handler, or when
 * hidden, nothing is drawn.
 */
import type { FC } from 'react';
import { useTranslation } from 'react-i18next';
import { type ColorValue, StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { NavigationImageIcon } from '@/ui/images/NavigationImageIcon';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import Filter from './filter.svg';
import Kebab from './kebab.svg';
import Menu from './menu.svg';
import Share from './share.svg';

/**
 * "filters" and "filtersSearch" share a picture, but only the second is smaller and can carry a
 * badge.
 */
type ButtonType = 'kebab' | 'menu' | 'filters' | 'filtersSearch' | 'share';

type NavigationIconButtonProps = {
  type: ButtonType;
  /** Without it there is no button. */
  onPress?: () => void;
  tintColor?: ColorValue;
  /** On a badge, for "filtersSearch". */
  filtersCount?: number;
  hidden?: boolean;
  /** For screen readers; the filter buttons have theirs. */
  accessibilityLabel?: string;
};

/** An icon that does something, in the bar of a screen. */
export function NavigationIconButton({
  type,
  onPress,
  tintColor,
  filtersCount = 0,
  hidden,
  accessibilityLabel,
}: NavigationIconButtonProps) {
  // Both hooks run before the early return, because React needs the same hooks on every render,
  // also when `hidden` changes.
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  if (!onPress || hidden) return null;

  const { source, size, paddingVertical } = looks[type];
  // Comparing the picture covers both filter types at once. A given label wins; the other types
  // have no label unless the caller passes one.
  const label = accessibilityLabel ?? (source === Filter ? t('filters') : undefined);

  return (
    <CAction accessibilityLabel={label} hitSlop={8} onPress={onPress} style={{ paddingVertical }}>
      <NavigationImageIcon source={source} tintColor={tintColor} width={size} height={size} />
      {type === 'filtersSearch' && filtersCount > 0 && (
        <View style={styles.badge}>
          <KText style={styles.count}>{filtersCount}</KText>
        </View>
      )}
    </CAction>
  );
}

/**
 * A record over `ButtonType`, so a new type doesn't compile until it has a look here. It is read
 * only while rendering, when the module has long been evaluated.
 */
const looks: Record<ButtonType, { source: FC<SvgProps>; size: number; paddingVertical: number }> = {
  kebab: { source: Kebab, size: 24, paddingVertical: 10 },
  menu: { source: Menu, size: 24, paddingVertical: 0 },
  filters: { source: Filter, size: 32, paddingVertical: 10 },
  filtersSearch: { source: Filter, size: 24, paddingVertical: 0 },
  share: { source: Share, size: 24, paddingVertical: 10 },
};

/**
 * The badge is positioned absolutely, so it doesn't move the icon or widen the button. With a
 * height of 19 its radius of 10 rounds the ends fully: a single digit sits in a circle, and a
 * longer count stretches it sideways.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    badge: {
      position: 'absolute',
      top: 0,
      right: -9,
      minWidth: 19,
      height: 19,
      borderRadius: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.controlBrand100,
    },
    count: { paddingHorizontal: 3, fontSize: 11, lineHeight: 14, color: colors.textButton, fontFamily: 'Kelvo-Medium' },
  });

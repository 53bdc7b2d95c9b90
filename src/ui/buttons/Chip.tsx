/*
 * Draws an optional icon and a text in a rounded box, using theme colours where `config` names
 * none. The box is a `CAction`, so it is a button only when `onPress` is given and a plain view
 * otherwise.
 */
import type { ReactElement } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CAction } from './CAction';
import { KText, type KTextType } from '../text/KText';
import { useAppTheme } from '../theme/useAppTheme';

type ChipConfig = { backgroundColor?: ColorValue; textColor?: ColorValue; text?: string; icon?: ReactElement };

type ChipProps = { config: ChipConfig; onPress?: () => void; style?: StyleProp<ViewStyle>; textType?: KTextType };

/** A short text in a small box, such as the state that something is in. */
export function Chip({ config, onPress, style, textType = 'p-sm' }: ChipProps) {
  const { colors } = useAppTheme();
  const { text, icon } = config;
  // This goes before `style` in the list of styles, so a background in the caller's `style` wins
  // over the one in `config`.
  const backgroundColor = config.backgroundColor ?? colors.bgSecondary;
  const textColor = config.textColor ?? colors.text100;

  return (
    <CAction onPress={onPress} hitSlop={6} style={[styles.chip, { backgroundColor }, style]}>
      {icon && <View style={styles.icon}>{icon}</View>}
      <KText type={textType} style={[styles.text, { color: textColor }]}>
        {text}
      </KText>
    </CAction>
  );
}

/**
 * `flexShrink` lets a long text wrap inside the chip instead of pushing past its edge.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRadius: 8,
  },
  icon: { alignItems: 'center', justifyContent: 'center' },
  text: { flexShrink: 1 },
});

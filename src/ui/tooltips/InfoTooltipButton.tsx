/*
 * Joins the info icon to a text tooltip. `useTextTooltip` registers the text with the provider,
 * which draws the bubble; this button only supplies the place to point at and the press.
 */
import { useTranslation } from 'react-i18next';
import { type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { InfoTooltipIcon } from './InfoTooltipIcon';
import { useTextTooltip } from './useTextTooltip';

type InfoTooltipButtonProps = { text: string; accessibilityLabel?: string; style?: StyleProp<ViewStyle> };

/** A small "i" that explains what is beside it. Needs a `TooltipProvider` around it. */
export function InfoTooltipButton({ text, accessibilityLabel, style }: InfoTooltipButtonProps) {
  const { t } = useTranslation();
  // `anchor` has to be on the button below, because the bubble's position is measured from it.
  const { anchor, toggle } = useTextTooltip(text);

  return (
    <TouchableOpacity
      ref={anchor}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? t('help')}
      hitSlop={10}
      onPress={toggle}
      style={style}
    >
      <InfoTooltipIcon iconColor="#6D6F89" />
    </TouchableOpacity>
  );
}

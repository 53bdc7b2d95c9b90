/*
 * Shows the controls for picking one of several things: segmented controls, dropdowns and radio
 * buttons, with the two square radio icons beside them. Only the segment index is held here; the
 * dropdowns and radio buttons get no value or change handler from this component. The radio
 * buttons sit inside a TooltipProvider because two of them carry a tooltip text.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { KDropdown } from '@/ui/fields/KDropdown';
import { KRadioButton } from '@/ui/fields/KRadioButton';
import { SegmentedControl } from '@/ui/fields/SegmentedControl';
import { SquareRadioIcon } from '@/ui/icons/SquareRadioIcon';
import { SquareUncheckedRadioIcon } from '@/ui/icons/SquareUncheckedRadioIcon';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { TooltipProvider } from '@/ui/tooltips/TooltipProvider';
import { useAppTheme } from '@/ui/theme/useAppTheme';

export default function ChoiceSection() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // One index serves both segmented controls, so a press on either moves the two together: "email"
  // in the first sets 1, and the second then selects "list".
  const [segment, setSegment] = useState(0);
  // Built during render because the colour comes from the current theme; all three dropdowns take
  // it.
  const onGrey = { backgroundColor: colors.bgSecondary };
  // Translated during render, since t exists only inside the component, so the labels follow the
  // language in use.
  const options = [t('activate'), t('deactivate'), t('delete')];

  return (
    <View style={{ gap: 20 }}>
      <SegmentedControl
        backgroundColor={colors.controlDefault}
        options={[{ title: t('phone') }, { title: t('email') }]}
        selectedIndex={segment}
        onOptionPress={setSegment}
      />
      <SegmentedControl
        backgroundColor={colors.controlDefault}
        indicatorPadding={10}
        options={[{ title: t('all') }, { title: t('list') }, { title: t('map') }]}
        selectedIndex={segment}
        onOptionPress={setSegment}
      />
      <KSectionBlock containerOuterStyle={{ paddingVertical: 16 }}>
        <KDropdown label={t('category')} options={options} style={onGrey} hint={t('activate_info')} />
      </KSectionBlock>
      <KDropdown options={options} placeholder={t('choose')} isDisabled style={onGrey} />
      <TooltipProvider>
        <View style={{ gap: 16 }}>
          {(['sm', 'md', 'lg'] as const).map((size) => (
            <KRadioButton key={size} size={size} label={t('add_funds')} />
          ))}
          <KRadioButton size="lg" defaultValue label={t('renew_info')} tooltipText={t('activate_ad_description')} />
          <KRadioButton size="lg" label={t('add_funds')} tooltipText={t('activate_info')} />
        </View>
      </TooltipProvider>
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <SquareRadioIcon />
        <SquareUncheckedRadioIcon />
      </View>
      <KDropdown options={options} style={onGrey} />
    </View>
  );
}

/*
 * Lays out the kit's buttons in one column, by type, size and state, under a line that counts
 * presses. Nearly all of them share one handler, which raises the count and so redraws that line,
 * and this is how a press can be seen to arrive. The disabled ones get the handler too, so a press
 * that slipped through would show in the count. The selectable bubble has a state of its own and
 * leaves the count alone.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import ArrowDown from '@/img/arrow_down.svg';
import { CAction } from '@/ui/buttons/CAction';
import { CloseButton } from '@/ui/buttons/CloseButton';
import { FormButton } from '@/ui/buttons/FormButton';
import { KActionButton } from '@/ui/buttons/KActionButton';
import { KButton, type KButtonSize, type KButtonType } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * Each entry gives a row of two, one enabled and one disabled, and serves as the row's key, so it
 * must not repeat. The annotation rejects unknown names but doesn't demand a full list: a type
 * added to KButtonType has to be added here by hand. The "icon" type is drawn apart, since it
 * takes an icon and an accessibility label in place of a title.
 */
const types: KButtonType[] = ['primary', 'secondary', 'tertiary', 'error', 'solid', 'danger', 'highlight'];
const sizes: KButtonSize[] = ['small', 'medium', 'big'];

export default function ButtonSection() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const [presses, setPresses] = useState(0);
  // Drives only the first bubble, which flips it; the last bubble is fixed as selected and
  // disabled.
  const [isSelected, setIsSelected] = useState(false);
  const press = () => setPresses(presses + 1);

  return (
    <View style={{ gap: 12 }}>
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Presses: {presses}
      </KText>
      {types.map((type) => (
        <View key={type} style={{ flexDirection: 'row', gap: 8 }}>
          <KButton type={type} title={t('add_funds_and_continue')} onPress={press} style={{ flex: 1 }} />
          <KButton type={type} title={type} isDisabled onPress={press} style={{ flex: 1 }} />
        </View>
      ))}
      {sizes.map((size) => (
        <KButton key={size} type="secondary" size={size} title={t('activate_item')} fullWidth onPress={press} />
      ))}
      <KButton type="icon" accessibilityLabel="icon" onPress={press} icon={<ArrowDown color={colors.text100} />} />
      <View style={{ flexDirection: 'row', gap: 8 }}>
        {(['secondary', 'success', 'error'] as const).map((type) => (
          <KActionButton key={type} type={type} title={t('activate')} onPress={press} style={{ minHeight: 40 }} />
        ))}
      </View>
      <View style={{ flexDirection: 'row' }}>
        <KActionButton type="secondary" title={t('activate')} isDisabled onPress={press} style={{ minHeight: 40 }} />
      </View>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        <KActionButton
          type="buble"
          title={t('active')}
          isSelected={isSelected}
          onPress={() => setIsSelected(!isSelected)}
        />
        <KActionButton type="buble" title={t('ad_type')} />
        <KActionButton type="buble" title={t('activate_your_ad')} isSelected isDisabled />
      </View>
      <FormButton label={t('add_funds_and_continue')} onPress={press} />
      <FormButton label={t('add_funds')} inverted onPress={press} />
      <FormButton label={t('add_funds')} isDisabled onPress={press} />
      <CAction event="kit" eventParams={{}} onPress={press}>
        <KText type="p-md" style={{ color: colors.textBrand }}>
          CAction
        </KText>
      </CAction>
      <CloseButton onPress={press} />
    </View>
  );
}

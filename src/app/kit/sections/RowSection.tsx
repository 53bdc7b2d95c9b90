/*
 * Lays out the kinds of rows and section blocks in their variants: with values, arrows, hints,
 * errors, icons, disabled or last in a block. Most pressable rows share one handler, whose count
 * appears in the first block, so a press on a row further down can be checked there. The switches
 * share one boolean. Labels come from existing translations and are chosen for their length, not
 * their meaning, so the same one may appear in several rows.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { KActionRow } from '@/ui/rows/KActionRow';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { KSwitchRow, KSwitchRowDescription } from '@/ui/fields/KSwitchRow';
import { ListMenuElement } from '@/ui/rows/ListMenuElement';
import { OptionRow } from '@/ui/rows/OptionRow';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { VerticalOptionRow } from '@/ui/rows/VerticalOptionRow';

/**
 * An inline SVG used wherever a row takes an image address, so these rows need no network. The
 * encoding is required: a bare `#` would begin a fragment and cut the drawing off at its fill
 * colour. '#0078F9' becomes '%230078F9'.
 */
const drawing =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><circle cx="12" cy="12" r="9" fill="#0078F9"/></svg>',
  );

export default function RowSection() {
  const { t } = useTranslation();
  // Feeds two switches that mirror each other. The second shows `!isOn` and would store `!value`,
  // so both stay opposite; as it is disabled, it moves only when the first one is changed.
  const [isOn, setIsOn] = useState(true);
  const [presses, setPresses] = useState(0);
  // Rebuilt on each render with the current count. The row labelled `ad_viewed` turns the count
  // into a string because it is passed as `textValue`.
  const press = () => setPresses(presses + 1);

  return (
    <View style={{ gap: 12 }}>
      <SectionBlock title={t('ad_type')} description={t('activate_ad_description')}>
        <OptionRow label={t('ad_price')} textValue="250,000 ֏" />
        <OptionRow label={t('ad_viewed')} textValue={String(presses)} showArrow onPress={press} titleImg={drawing} />
        <OptionRow
          label={t('activate')}
          info={t('activate_info')}
          disabled
          textValue={t('ad_was_successfully_renewed')}
        />
        <OptionRow label={t('account_verify_info')} type="verification" onPress={press} />
        <OptionRow label={t('active')} type="verification" isVerified lastRow />
      </SectionBlock>
      <KSectionBlock title={t('active')} description={`${t('add_email_info')} kelvo.example`}>
        <KSwitchRow label={t('activate_your_ad')} description={t('activate_info')} value={isOn} onChange={setIsOn} />
        <KSwitchRow label={t('activate')} value={!isOn} onChange={(value) => setIsOn(!value)} disabled lastRow />
      </KSectionBlock>
      <KSwitchRowDescription description={t('activate_info')} />
      <KSectionBlock title={t('ad_type')} description={t('add_email_info')} showDescriptionBelow>
        <VerticalOptionRow label={t('ad_type')} showArrow onPress={press} />
        <VerticalOptionRow
          label={t('ad_type')}
          textValue={t('activate_your_ad')}
          icon="#FFBD00"
          showArrow
          onPress={press}
        />
        <VerticalOptionRow
          label={t('ad_type')}
          textValue={t('active')}
          error
          hint={t('activate_info')}
          onPress={press}
        />
        <VerticalOptionRow label={t('ad_type')} textValue={t('active')} disabled lastRow onPress={press} />
      </KSectionBlock>
      <KSectionBlock>
        <KActionRow label={t('ad_type')} value={t('active')} separator onPress={press} />
        <KActionRow label={t('ad_type')} placeholder={t('add')} separator onPress={press} />
        <KActionRow label={t('ad_type')} value={t('active')} textDisabled lastRow />
      </KSectionBlock>
      <KSectionBlock noPadding>
        <ListMenuElement title={t('add_car')} svgUri={drawing} onPress={press} />
        <ListMenuElement title={t('ad_type')} subtitle={t('activate_info')} img={drawing} onPress={press} />
        <ListMenuElement title={` ${t('active')}`} noArrow onPress={press} />
      </KSectionBlock>
    </View>
  );
}

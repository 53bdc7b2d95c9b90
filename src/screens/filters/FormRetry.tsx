/*
 * Shows a message with a "try again" button in a section block. The text is a polite live region,
 * so Android's screen reader announces it without cutting off other speech. It keeps no state: the
 * caller decides when it shows and what `onPress` does.
 */
import { useTranslation } from 'react-i18next';
import { KButton } from '@/ui/KButton';
import { KText } from '@/ui/KText';
import { useAppTheme } from '@/ui/useAppTheme';
import { FilterRow } from './FilterRow';
import { FilterSectionBlock } from './FilterSectionBlock';

/** Stands where the filters of the chosen category would, when they could not be had. */
export function FormRetry({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (
    <FilterSectionBlock>
      <FilterRow gap={16}>
        <KText type="p-md" accessibilityLiveRegion="polite" style={{ color: colors.text200, textAlign: 'center' }}>
          {t('empty_communication_title')}
        </KText>
        <KButton type="secondary" title={t('try_again')} onPress={onPress} />
      </FilterRow>
    </FilterSectionBlock>
  );
}

/*
 * Draws a centred message with a button below it. It loads nothing itself: the press goes straight
 * to the caller's `onPress`, so the caller decides what is loaded again and when this notice
 * disappears.
 */
import { useTranslation } from 'react-i18next';
import { KButton } from '@/ui/buttons/KButton';
import { SpokenText } from '@/ui/text/SpokenText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { FilterRow } from './FilterRow';

/** Shown in place of filters that couldn't be loaded. */
export function FormRetry({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (
    <FilterRow gap={16}>
      <SpokenText type="p-md" style={{ color: colors.text200, textAlign: 'center' }}>
        {t('empty_communication_title')}
      </SpokenText>
      <KButton type="secondary" title={t('try_again')} onPress={onPress} />
    </FilterRow>
  );
}

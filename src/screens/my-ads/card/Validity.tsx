import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type ValidityProps = {
  item: MyItemCardData;
  /** Highlights the remaining time even if it isn't about to end. */
  isUrgent?: boolean;
};

/** An ad's term, and how much of it is left. */
export function Validity({ item, isUrgent }: ValidityProps) {
  const { colors } = useAppTheme();
  const { valid_until, valid, is_expired, is_expiring } = item;
  const term = [valid_until, valid].filter(Boolean).join(isUrgent ? '/ ' : ' / ');
  const color = isUrgent || is_expired || is_expiring ? colors.textError : colors.text100;

  if (!term) return null;
  return (
    <KText type="p-xs" style={{ color }}>
      {term}
    </KText>
  );
}

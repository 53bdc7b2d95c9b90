import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type ValidityProps = {
  item: MyItemCardData;
  /** Also marks an ad whose term isn't about to end. */
  isUrgent?: boolean;
};

/** How long an ad stays, and how much of that is left. */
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

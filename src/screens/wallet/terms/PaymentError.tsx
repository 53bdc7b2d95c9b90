import type { KTextProps } from '@/ui/text/KText';
import { SpokenText } from '@/ui/text/SpokenText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Why a payment didn't bring the money for a purchase: the `error` of `usePurchase`, if there is one. */
export function PaymentError({ error, style, ...props }: KTextProps & { error: string }) {
  const { colors } = useAppTheme();
  if (!error) return null;
  return (
    <SpokenText type="p-sm" {...props} style={[{ color: colors.text100 }, style]}>
      {error}
    </SpokenText>
  );
}

import { useTranslation } from 'react-i18next';
import { layoutAnimate } from '@/common/layoutAnimate';
import { twoDigits } from '@/common/twoDigits';
import { KButton } from '@/ui/buttons/KButton';
import { CODE_LENGTH } from './CodeField';
import { useCountdown } from './useCountdown';

const SECONDS_TO_NEXT_CODE = 120;

type NextCodeButtonProps = {
  /** The digits typed so far. With a full code, the button is hidden. */
  code: string;
  /** Asks for a new code; resolves to true when one was sent. */
  resend: () => Promise<boolean | undefined>;
  onSent: () => void;
};

/** Counts down until a new code can be asked for, then asks for it. */
export function NextCodeButton({ code, resend, onSent }: NextCodeButtonProps) {
  const { t } = useTranslation();
  const { left, restart } = useCountdown(SECONDS_TO_NEXT_CODE);

  const sendAgain = async () => {
    layoutAnimate();
    const sending = resend();
    restart();
    if (await sending) onSent();
  };

  if (code.length === CODE_LENGTH) return null;
  if (!left) return <KButton type="tertiary" size="medium" title={t('send_new_code')} onPress={sendAgain} />;
  return (
    <KButton
      type="primary"
      size="big"
      isDisabled
      onPress={sendAgain}
      title={t('new_code_in_time').replace('{TIME}', `${twoDigits(left / 60)}:${twoDigits(left % 60)}`)}
    />
  );
}

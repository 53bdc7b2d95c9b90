import { useTranslation } from 'react-i18next';
import { codeRefusalOf } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';
import { layoutAnimate } from '@/common/layoutAnimate';
import { twoDigits } from '@/common/twoDigits';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KButton } from '@/ui/buttons/KButton';
import { CODE_LENGTH } from './CodeField';
import { useCountdown } from './useCountdown';

const SECONDS_TO_NEXT_CODE = 120;

export type NextCodeButtonProps = {
  /** The digits typed so far. With a full code, the button is hidden. */
  code: string;
  resend: () => PromiseLike<{ data?: ServerReply; error?: unknown }>;
  /** Gets the reply when a new code was sent. */
  onSent: (reply: ServerReply) => void;
};

/** Counts down until a new code can be asked for, then asks for it. */
export function NextCodeButton({ code, resend, onSent }: NextCodeButtonProps) {
  const { t } = useTranslation();
  const { left, restart, end } = useCountdown(SECONDS_TO_NEXT_CODE);

  const sendAgain = async () => {
    layoutAnimate();
    restart();
    const request = async () => {
      const outcome = await resend();
      // If no answer came, people may try again at once. An error with a `reply` is a refusal.
      if (outcome.error && !Object(outcome.error).reply) end();
      return outcome;
    };
    const reply = await withLoadingVeil(request, { errorOf: codeRefusalOf });
    if (reply?.hash || reply?.verify) onSent(reply);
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

/*
 * Lets people pick a payment app and, with `editableInput`, change the amount; otherwise the
 * amount is only displayed. The component keeps the typed text and the error message itself and
 * reports amounts through `onAmountChange`. Values from the parent flow back in two cases: a new
 * price replaces the text, and a new `amountError` replaces the message. Typing, leaving the field
 * and submitting each treat the text in their own way.
 */
import { useEffect, useEffectEvent, useId, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { PaymentMethodEnum } from '@/common/enums';
import { formatCurrency, getPaymentAmountError } from '@/common/money';
import { useAppSelector } from '@/store/hooks';
import { getPaymentLimits } from '@/store/userSlice';
import { wrongField } from '@/ui/fields/wrongField';
import { KText } from '@/ui/text/KText';
import { SpokenText } from '@/ui/text/SpokenText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { IdramLogoIcon } from '../logos/IdramLogoIcon';
import { TelcellLogoIcon } from '../logos/TelcellLogoIcon';
import { DramTextInput } from './DramTextInput';

type ChoosePaymentMethodProps = {
  /** The amount to pay; with `editableInput`, the one that the field starts with. */
  price: number | string;
  /** The amount missing in the wallet. */
  minRequiredAmount?: number;
  /** The method chosen before; Idram at first. */
  defaultMethod?: PaymentMethodEnum;
  onPaymentMethodChange: (method: PaymentMethodEnum) => void;
  /** Called with the amount and its error. */
  onAmountChange?: (amount: number, message: string) => void;
  editableInput?: boolean;
  /** The error found when people pressed "pay". */
  amountError?: { message: string };
  isBottomSheetInput?: boolean;
};

const methods = [
  { method: PaymentMethodEnum.IDRAM, name: 'Idram', logo: <IdramLogoIcon width={56} height={16} /> },
  { method: PaymentMethodEnum.TELCELL, name: 'Telcell', logo: <TelcellLogoIcon width={63} height={16} /> },
];

/** The payment app and the amount to top the wallet up with. */
export function ChoosePaymentMethod({
  price,
  minRequiredAmount = 0,
  defaultMethod = PaymentMethodEnum.IDRAM,
  onPaymentMethodChange,
  onAmountChange,
  editableInput = false,
  amountError,
  isBottomSheetInput = false,
}: ChoosePaymentMethodProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const errorId = useId();
  const { minAmount, maxAmount } = getPaymentLimits(useAppSelector(({ user }) => user));
  // Rounded up, so that the amount offered doesn't fall short of the price: 1500.2 is offered as
  // 1501. The fixed display below starts from the unrounded price.
  const offered = Math.ceil(Number(price));
  // `defaultMethod` counts only on mount; later changes of the prop don't move the selection.
  const [chosen, setChosen] = useState(defaultMethod);
  const [text, setText] = useState(`${offered}`);
  const [message, setMessage] = useState('');
  const [known, setKnown] = useState({ offered, amountError });

  // Adjusts state during rendering, so React renders again before the old text reaches the screen.
  // `known` must be updated in the same pass, or the condition would keep holding. `amountError`
  // is compared by identity: a new object with the same words brings back a message that typing
  // had cleared.
  if (known.offered !== offered || known.amountError !== amountError) {
    setKnown({ offered, amountError });
    if (known.offered !== offered) {
      setText(`${offered}`);
      setMessage('');
    }
    // Comes after the reset above, so an error that arrives together with a new price is kept.
    if (known.amountError !== amountError && amountError?.message) setMessage(amountError.message);
  }

  // Tells the parent the starting amount, with no error, before people touch the field. As an
  // effect event it calls the latest `onAmountChange`, so a new callback alone doesn't report
  // again and overwrite a typed amount.
  const report = useEffectEvent(() => {
    if (editableInput) onAmountChange?.(offered, '');
  });
  useEffect(() => report(), [offered, editableInput]);

  const choose = (method: PaymentMethodEnum) => {
    setChosen(method);
    onPaymentMethodChange(method);
  };

  const take = (amount: number) => {
    const error = getPaymentAmountError({ amount, minAmount, maxAmount, minRequiredAmount });
    setMessage(error.message);
    onAmountChange?.(amount, error.message);
  };

  // While the field is empty, the parent gets 0 without an error, so no message appears halfway
  // through retyping.
  const type = (digits: string) => {
    setText(digits);
    if (digits) return take(Number(digits));
    setMessage('');
    onAmountChange?.(0, '');
  };

  // An empty field goes back to the offered amount, say 1501, and reports it; a lone "0" stays and
  // is checked. Other text was already checked as it was typed.
  const leaveField = () => {
    if (text === '0') return take(0);
    if (text) return;
    setText(`${offered}`);
    take(offered);
  };

  // The parent's error wins in the field, but `onAmountChange` gets the one found here.
  const submit = () => {
    if (!text) return setMessage('');
    const error = getPaymentAmountError({ amount: Number(text), maxAmount, minRequiredAmount }).message;
    setMessage(amountError?.message || error);
    onAmountChange?.(Number(text), error);
  };

  return (
    <View style={styles.column}>
      <View accessibilityRole="radiogroup" style={styles.methods}>
        {methods.map(({ method, name, logo }) => (
          <TouchableOpacity
            key={method}
            accessibilityRole="radio"
            accessibilityLabel={name}
            aria-checked={method === chosen}
            onPress={() => choose(method)}
            style={[styles.method, method === chosen && styles.chosen]}
          >
            {logo}
          </TouchableOpacity>
        ))}
      </View>
      {editableInput ? (
        <View>
          <DramTextInput
            value={text}
            placeholder={t('amount')}
            onChangeText={type}
            onBlur={leaveField}
            onSubmitEditing={submit}
            isBottomSheetInput={isBottomSheetInput}
            inputProps={message ? wrongField(message, errorId) : undefined}
          />
          {!!message && (
            <SpokenText id={errorId} type="p-xs" style={styles.error}>
              {message}
            </SpokenText>
          )}
        </View>
      ) : (
        <View style={styles.fixed}>
          <KText type="p-lg" style={styles.fixedText}>
            {formatCurrency(Number(price))}
          </KText>
        </View>
      )}
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    column: { gap: 10 },
    methods: {
      flexDirection: 'row',
      alignSelf: 'flex-start',
      gap: 6,
      padding: 4,
      borderRadius: 8,
      backgroundColor: colors.controlDefault,
    },
    method: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 8 },
    chosen: { backgroundColor: colors.controlFocused },
    error: { marginTop: 6, marginLeft: 4, color: colors.textError },
    fixed: {
      height: 52,
      justifyContent: 'center',
      paddingLeft: 16,
      paddingRight: 12,
      borderRadius: 10,
      backgroundColor: colors.controlDefault,
    },
    fixedText: { color: colors.textDisabled },
  });

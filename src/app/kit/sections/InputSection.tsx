/*
 * Shows the text inputs by kind: plain, password, number, phone, multiline, masked and in error.
 * Only the limited number field has its text held here; the others get a fixed or default value,
 * or none.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { CountryOption } from '@/common/CountryOption';
import { applyNumberMask } from '@/common/phoneNumbers';
import { KInput } from '@/ui/fields/KInput';
import { KTextArea } from '@/ui/fields/KTextArea';
import { TextField } from '@/ui/fields/TextField';

/**
 * Each country joins a calling code to the mask for the number after it. Exported, so other
 * modules can use the same list; here it feeds the phone input.
 */
export const countries: CountryOption[] = [
  { name: 'Հայաստան', flagIcon: '🇦🇲', countryCode: '+374', mask: '88 888888' },
  { name: 'Россия', flagIcon: '🇷🇺', countryCode: '+7', mask: '888 888-88-88' },
  { name: 'United States', flagIcon: '🇺🇸', countryCode: '+1', mask: '888 888-8888' },
];

export default function InputSection() {
  const { t } = useTranslation();
  // Kept as text, because the input hands back text. It starts at 2, below the minimum of 5, so
  // the field opens with a value out of range and shows how it treats one.
  const [amount, setAmount] = useState('2');

  return (
    <View style={{ gap: 20 }}>
      <KInput label={t('your_name')} placeholder={t('your_name')} />
      <KInput label={t('password')} type="password" defaultValue="secret" />
      <KInput
        label="Number, 5 to 250"
        type="number"
        value={amount}
        onChangeText={setAmount}
        minValue={5}
        maxValue={250}
      />
      <KInput label="Any number" type="number" defaultValue="0" minValue={0} maxValue={0} enableClear={false} />
      <KInput label={t('phone')} type="phone" countryOptions={countries} />
      <KInput label={t('email')} defaultValue="x@" error errorMessage={t('password_is_incorrect')} />
      <KInput label={t('message')} type="textarea" placeholder={t('message')} />
      <TextField label={t('your_name')} />
      <TextField
        label={t('message')}
        placeholder={t('enable_notifications_info')}
        multiline
        hint={t('rate_app_info')}
      />
      <TextField label={t('email')} value="x@" error />
      <TextField label="88-888" mask={(typed) => applyNumberMask('88-888', typed)} />
      <KTextArea placeholder={t('message')} />
    </View>
  );
}

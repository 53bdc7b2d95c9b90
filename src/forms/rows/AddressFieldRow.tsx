import { useTranslation } from 'react-i18next';
import { KActionRow } from '@/ui/rows/KActionRow';
import { toStringValue } from '../formValues';
import type { FormRowProps } from './FormRowProps';
import { useOpenAddress } from './useOpenAddress';

type AddressFieldRowProps = Pick<FormRowProps, 'row' | 'value' | 'onChange'> & { useLegacyApiForMap?: boolean };

export function AddressFieldRow({ row, value, onChange, useLegacyApiForMap }: AddressFieldRowProps) {
  const { t } = useTranslation();
  const open = useOpenAddress(row, onChange, useLegacyApiForMap);

  const street = toStringValue(value);

  return (
    <KActionRow
      accessibilityLabel={[row.label, street || t('choose')].filter(Boolean).join(', ')}
      value={street}
      placeholder={t('choose')}
      onPress={open}
    />
  );
}

/*
 * Shows the address as text and leaves changing it to `useOpenAddress`, which gets `onChange`; the
 * row itself never calls it. While the text is empty, the placeholder and the screen reader's
 * label both ask people to choose.
 */
import { useTranslation } from 'react-i18next';
import { KActionRow } from '@/ui/rows/KActionRow';
import { toStringValue } from '../formValues';
import type { FormRowProps } from './FormRowProps';
import { useOpenAddress } from './useOpenAddress';

type AddressFieldRowProps = Pick<FormRowProps, 'row' | 'value' | 'onChange'> & { useLegacyApiForMap?: boolean };

export function AddressFieldRow({ row, value, onChange, useLegacyApiForMap }: AddressFieldRowProps) {
  const { t } = useTranslation();
  const street = toStringValue(value);
  const open = useOpenAddress(row, street, onChange, useLegacyApiForMap);

  return (
    <KActionRow
      accessibilityLabel={[row.label, street || t('choose')].filter(Boolean).join(', ')}
      value={street}
      placeholder={t('choose')}
      onPress={open}
    />
  );
}

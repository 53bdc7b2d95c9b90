import { Keyboard } from 'react-native';
import type { FormRow } from '@/api/endpoints/FormSchema';
import { useOpenRoute } from '@/routing/openRoute';
import { formatAddress, toAddressTuple } from '../formValues';

/** Opens the map at the address that the server has stored; the street chosen there becomes the row's value. */
export function useOpenAddress(row: FormRow, onChange: (street: string) => void, useLegacyApi = false) {
  const openRoute = useOpenRoute();
  const address = toAddressTuple(row.value);
  const { lat, lng } = row.geo ?? {};
  const hasPlace = typeof lat === 'number' && typeof lng === 'number';

  return () => {
    Keyboard.dismiss();
    openRoute('AddressSelectorScreen', {
      navigationTitle: row.label ?? '',
      selectValue: (street) => onChange(street),
      useLegacyApi,
      street: address ? (useLegacyApi ? formatAddress(address) : address[1]) : '',
      geo: hasPlace ? { long: lng, lat } : { long: 0, lat: 0 },
    });
  };
}

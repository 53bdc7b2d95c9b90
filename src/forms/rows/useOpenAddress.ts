import { Keyboard } from 'react-native';
import type { FormRow } from '@/api/endpoints/FormSchema';
import { useOpenRoute } from '@/routing/openRoute';
import { formatAddress, toAddressTuple, toStringValue } from '../formValues';

/** Opens the map at the address that the row shows; the street chosen there becomes the row's value. */
export function useOpenAddress(row: FormRow, street: string, onChange: (street: string) => void, useLegacyApi = false) {
  const openRoute = useOpenRoute();
  const address = toAddressTuple(row.value);
  const stored = address ? (useLegacyApi ? formatAddress(address) : address[1]) : toStringValue(row.value);
  const { lat, lng } = row.geo ?? {};
  // The server's coordinates belong to the stored address, so they are wrong once people have changed it.
  const hasPlace = street === stored && typeof lat === 'number' && typeof lng === 'number';

  return () => {
    Keyboard.dismiss();
    openRoute('AddressSelectorScreen', {
      navigationTitle: row.label ?? '',
      selectValue: (chosen) => onChange(chosen),
      useLegacyApi,
      street,
      geo: hasPlace ? { long: lng, lat } : { long: 0, lat: 0 },
    });
  };
}

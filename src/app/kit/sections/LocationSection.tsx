/*
 * Opens the place pickers, as a bottom sheet or as a page, and shows what they return. Each button
 * passes the current selection and a callback; the callback stores the choice and prints it as
 * JSON, and the next opening starts from the stored choice where the button passes one. The single
 * city and the list of cities are kept apart, each shared by its sheet and its page. Addresses are
 * only printed, not stored.
 */
import type { LocationEntry, LocationList } from '@/api/endpoints/LocationList';
import { useState } from 'react';
import { View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { LocationSelectorBottomSheet } from '@/screens/ad/places/LocationSelectorBottomSheet';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { locationSelectorBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * A region's id leads to its places, each a pair of name and id. Passed as locationData to offer
 * this region alone.
 */
const oneRegion: LocationList = {
  7: [
    ['Ijevan', 701],
    ['Dilijan', 702],
  ],
};

const geo = { lat: 40.1811, long: 44.5136 };

export default function LocationSection() {
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  const [city, setCity] = useState<LocationEntry>();
  const [cities, setCities] = useState<LocationEntry[]>([]);
  const [handedBack, setHandedBack] = useState('nothing yet');

  const show = (value: unknown) => setHandedBack(JSON.stringify(value));
  // Gathers however many arguments the address screen passes into one array, so all of them are
  // printed.
  const selectAddress = (...address: unknown[]) => show(address);

  // The callback's type also allows a list or null, as one signature serves single and multiple
  // choice. The cast relies on this being used without multiSelect. A null is stored as it is, and
  // city?.[1] then passes undefined as the selection.
  const takeCity = (choice: LocationEntry | LocationEntry[] | null) => {
    setCity(choice as LocationEntry);
    show(choice);
  };

  // Used with multiSelect, so a list is expected. A null becomes an empty array, because the map
  // over cities below would fail on null; the printed text still shows null.
  const takeCities = (choice: LocationEntry | LocationEntry[] | null) => {
    setCities((choice ?? []) as LocationEntry[]);
    show(choice);
  };

  // The pickers take ids and not pairs: Ijevan and Dilijan chosen together give [701, 702].
  const ids = cities.map(([, id]) => id);
  // Rebuilt on each render, so the openers see the latest city and ids. multiSelect is true for
  // the sheet, but a number, 2, for the page limited to two places.
  const rows = {
    'One city': () => openSheet({ selectedValue: city?.[1], selectValue: takeCity }),
    'Several cities': () => openSheet({ selectedValue: ids, selectValue: takeCities, multiSelect: true }),
    'One region only': () => openSheet({ selectValue: takeCity, locationData: oneRegion }),
    'One city on a page': () =>
      openRoute('LocationSelectorScreen', { selectedValue: city?.[1], selectValue: takeCity }),
    'Up to two places on a page': () =>
      openRoute('LocationSelectorScreen', { selectedValue: ids, selectValue: takeCities, multiSelect: 2 }),
    Address: () =>
      openRoute('AddressSelectorScreen', {
        navigationTitle: 'Address',
        selectValue: selectAddress,
        locationId: 101,
        geo,
        isRegionCords: true,
        isMyLocationEnabled: true,
      }),
    'Street and building': () =>
      openRoute('AddressSelectorScreen', {
        navigationTitle: 'Street and building',
        selectValue: selectAddress,
        locationId: 101,
        streetOnly: 1,
        street: 'Abovyan Street',
        building: '12',
        geo: { lat: 40.1811, long: 44.5157 },
      }),
    'Address as one text': () =>
      openRoute('AddressSelectorScreen', {
        navigationTitle: 'Address as one text',
        selectValue: selectAddress,
        useLegacyApi: true,
        geo: { lat: 0, long: 0 },
      }),
  };

  return (
    <View style={{ gap: 12 }}>
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Handed back: {handedBack}
      </KText>
      {Object.entries(rows).map(([title, onPress]) => (
        <KButton key={title} type="secondary" title={title} onPress={onPress} />
      ))}
      <LocationSelectorBottomSheet />
    </View>
  );
}

/**
 * Reads the ref at the moment of the press and does nothing if no sheet is mounted, which is why
 * the section renders LocationSelectorBottomSheet itself. The type is borrowed from the ref's
 * open, so the arguments stay checked.
 */
const openSheet: NonNullable<typeof locationSelectorBottomSheetRef.current>['open'] = (args) =>
  locationSelectorBottomSheetRef.current?.open(args);

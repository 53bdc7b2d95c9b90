/*
 * Drives the `useAddressChoice` hook as people would: type, pick, move the pin, save. Requests go
 * to a simulated marketplace, where a test can plan an answer, lose a reply or hold it behind a
 * gate. The first table lets the screen settle, makes a change and compares what "Save" hands
 * back. The second holds one reply until something newer has happened, to show that the newer
 * action wins. The remaining tests cover lost replies, what "Save" waits for, the order of
 * suggestions and the zoom of the map.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { findHouse } from '../../../../marketplace/catalogue/addresses';
import { createGate } from '../../../../test/createGate';
import { startTestApp } from '../../../../test/startTestApp';
import { MapMode } from '@/common/enums';
import { store as appStore } from '@/store/store';
import type { AddressSelectorParams } from './AddressSelectorParams';
import { type AddressField, noPoint } from './addressRules';
import { useAddressChoice } from './useAddressChoice';

const { market, store } = startTestApp();

/**
 * HOUSE finds the place of a written address, and PIN finds the address at a point. HOUSES and
 * STREETS bring the suggestions for the two fields.
 */
const HOUSE = 'Location/getAddressDetails';
const HOUSES = 'Location/getHouseSuggestions';
const STREETS = 'Location/getAutocompletePlaces';
const PIN = 'Location/getAddressDetailsByCoordinates';

/** In front of a house, not quite where the map has it. */
const home = { lat: 40.1811, long: 44.5157 };
/** No street is near these two. */
const lake = { lat: 40.4, long: 45.3 };
/**
 * About 10 km from `lake`, so a result shows clearly which of the two pins was kept.
 */
const shore = { lat: 40.45, long: 45.2 };

/**
 * Renames the catalogue's coordinates to those of the form. A house that isn't in the catalogue
 * gives undefined for both, so the comparison with a saved point fails.
 */
const placeOf = (address: string) => {
  const { latitude, longitude } = findHouse(address) ?? {};
  return { lat: latitude, long: longitude };
};

/**
 * Passed as `locationId`. With this town, the unsuggested number '12/1' gets the place of house
 * 12; without a town it gets no point.
 */
const kentron = 101;

/**
 * Since `home` is a little off the catalogue's place for number 12, picking that same house still
 * counts as a change.
 */
const known = { street: 'Abovyan Street', building: '12', geo: home };
const pinned = { street: 'Old mill', building: '', geo: lake };
/**
 * With `isRegionCords`, `openAddress` ignores the point, so this name starts without a place
 * although `geo` is filled.
 */
const unplaced = { street: 'Old mill', building: '', geo: home, isRegionCords: true };
const empty = { street: '', building: '', geo: home, isRegionCords: true };

/** Waits for the replies to all requests, or to those for one text. */
const answered = async (text = '') => {
  // The closing quote keeps a text from matching longer ones: 'Ter' looks for `Ter"`, which isn't
  // in `"Terya"`. An empty text stays empty and matches every pending query.
  const awaited = () =>
    Object.values(store.getState().api.queries).filter(
      (query) => query?.status === 'pending' && JSON.stringify(query.originalArgs).includes(text && `${text}"`),
    );
  await waitFor(() => expect(awaited()).toEqual([]));
  // Lets React apply the updates that follow the last reply before a test reads the result.
  await act(async () => {});
};

/**
 * Mounts the hook with a map that merely records its calls, and returns the actions of a user. It
 * doesn't wait for replies, so a test can act while the first look-up is still on its way; call
 * `answered` for a settled screen.
 */
async function open(address: Partial<AddressSelectorParams>) {
  const map = { current: { animateToRegion: jest.fn() } };
  // Built once, outside the render callback, so the hook gets the same object on each render. The
  // address comes last and can override the defaults.
  const params = { selectValue: () => {}, streetOnly: MapMode.StreetOnly, ...address };
  const { result } = renderHook(() => useAddressChoice(params, map), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  // The first look-up starts after the screen has been drawn.
  await act(() => new Promise((done) => setTimeout(done)));
  // The async callback makes `act` also run the promise steps that directly follow the change.
  // Slow replies are not waited for.
  const press = (change: () => void) => act(async () => change());
  // The functions below read `result.current` at the moment of the call, because a render replaces
  // it. A value taken out earlier would belong to an old address.
  return {
    showOnMap: map.current.animateToRegion,
    read: () => result.current.address,
    readSuggestions: (field: AddressField) => result.current.suggestions[field]?.map(({ description }) => description),
    typeStreet: (text: string) => press(() => result.current.typeStreet(text)),
    typeNumber: (text: string) => press(() => result.current.typeBuilding(text)),
    pickStreet: (text: string) => press(() => result.current.pick({ place_id: text, description: text }, 'street')),
    pickHouse: (text: string) => press(() => result.current.pick({ place_id: text, description: text }, 'building')),
    // The defaults stand for a pin moved on a map that is zoomed in. Pass `isMoved` as false for a
    // change of zoom alone.
    movePin: ({ lat, long }: typeof home, longitudeDelta = 0.01, isMoved = true) =>
      press(() =>
        result.current.moveMap({ latitude: lat, longitude: long, latitudeDelta: 0.01, longitudeDelta }, isMoved),
      ),
    /** What "Save" hands back; false if the screen stays open. */
    save: () => act(async () => (await result.current.finish()) && result.current.getChange()),
  };
}

type Page = Awaited<ReturnType<typeof open>>;

const lose = (method: string) => market.plan({ method, drop: true });

// Each row opens an address, changes it and names the arguments that "Save" should pass on.
// Undefined means that the address is as it was opened.
test.each<{
  name: string;
  opened: Partial<AddressSelectorParams>;
  change: (page: Page) => Promise<unknown>;
  saved: unknown;
}>([
  {
    name: 'a house picked',
    opened: known,
    change: ({ pickHouse }) => pickHouse('24'),
    saved: ['Abovyan Street', placeOf('Abovyan Street 24'), '24'],
  },
  {
    name: 'the same house picked, to correct its place',
    opened: known,
    change: ({ pickHouse }) => pickHouse('12'),
    saved: ['Abovyan Street', placeOf('Abovyan Street 12'), '12'],
  },
  {
    name: 'a house picked, whose look-up gets lost',
    opened: known,
    change: ({ pickHouse }) => {
      // Has to be planned before the pick, which sends the request. The number is kept, without a
      // point.
      lose(HOUSE);
      return pickHouse('24');
    },
    saved: ['Abovyan Street', noPoint, '24'],
  },
  {
    name: 'a house picked instead of a pin',
    opened: pinned,
    // People's own pin fits any words, so it would also fit '999'. Getting `noPoint` shows that
    // the pin went when a known house replaced it.
    change: async ({ pickStreet, pickHouse, typeNumber }) => {
      await pickStreet('Teryan Street');
      await pickHouse('5');
      await typeNumber('999');
    },
    saved: ['Teryan Street', noPoint, '999'],
  },
  {
    name: 'a number typed in full that is suggested',
    opened: known,
    change: ({ typeNumber }) => typeNumber('24'),
    saved: ['Abovyan Street', placeOf('Abovyan Street 24'), '24'],
  },
  {
    name: 'a number typed that is suggested, but not known',
    opened: known,
    change: ({ typeNumber }) => {
      // An empty address means that the map doesn't know the house. A typed number is kept all the
      // same, whereas a picked one is refused, as a later test shows.
      market.plan({ method: HOUSE, answer: { address: '' } });
      return typeNumber('24');
    },
    saved: ['Abovyan Street', noPoint, '24'],
  },
  {
    name: 'a number typed that isn’t suggested, but has a house next to it',
    opened: { ...known, locationId: kentron },
    change: ({ typeNumber }) => typeNumber('12/1'),
    saved: ['Abovyan Street', placeOf('Abovyan Street 12'), '12/1'],
  },
  {
    name: 'a number typed that isn’t suggested, without a town: the house could be in any',
    opened: known,
    change: ({ typeNumber }) => typeNumber('12/1'),
    saved: ['Abovyan Street', noPoint, '12/1'],
  },
  {
    name: 'a number typed that the map doesn’t know',
    opened: { ...known, locationId: kentron },
    change: ({ typeNumber }) => typeNumber('999'),
    saved: ['Abovyan Street', noPoint, '999'],
  },
  {
    name: 'a number typed for a pin, though the map knows a house of that name elsewhere',
    opened: { ...pinned, locationId: kentron },
    change: ({ typeNumber }) => {
      // The answer is a real point under the same name. It must not replace the pin, which people
      // set themselves.
      market.plan({ method: HOUSE, answer: { lat: home.lat, lng: home.long, address: 'Old mill' } });
      return typeNumber('7');
    },
    saved: ['Old mill', lake, '7'],
  },
  {
    name: 'a street picked that still needs its number',
    opened: known,
    // A street alone gives no point here, as `streetOnly` is set and the number is still to come.
    change: async ({ typeStreet, pickStreet }) => {
      await typeStreet('Tery');
      await pickStreet('Teryan Street');
    },
    saved: ['Teryan Street', noPoint, ''],
  },
  {
    name: 'other words typed for a known address',
    opened: known,
    change: ({ typeStreet }) => typeStreet('Old mill'),
    saved: ['Old mill', noPoint, ''],
  },
  {
    name: 'the first words typed again',
    opened: known,
    // Leaving the street hides number 24, and typing it in full again brings 24 back through
    // `numbered`. Number 12 then restores the first words, whose place at `home` is still among
    // the places, so nothing has changed.
    change: async ({ typeStreet, typeNumber }) => {
      await typeNumber('24');
      await typeStreet('Abovyan Stree');
      await typeStreet('Abovyan Street');
      await typeNumber('12');
    },
    saved: undefined,
  },
  {
    name: 'a number that the map doesn’t know, and then a mistake in the street corrected',
    opened: { ...known, locationId: kentron },
    // The number returns with its street although the map has no place for it.
    change: async ({ typeNumber, typeStreet }) => {
      await typeNumber('999');
      await typeStreet('Abovyan Stree');
      await typeStreet('Abovyan Street');
    },
    saved: ['Abovyan Street', noPoint, '999'],
  },
  {
    name: 'the name of a pin corrected',
    opened: pinned,
    // With people's own pin the number doesn't depend on the street, so '7' survives even an
    // emptied name.
    change: async ({ typeStreet, typeNumber }) => {
      await typeNumber('7');
      await typeStreet('');
      await typeStreet('New mill');
    },
    saved: ['New mill', lake, '7'],
  },
  { name: 'all words removed', opened: pinned, change: ({ typeStreet }) => typeStreet(''), saved: ['', noPoint, ''] },
  {
    name: 'the pin moved to a street',
    opened: pinned,
    change: ({ movePin }) => {
      // The answer says 11 while the screen opened without a number, so the saved words can only
      // come from the reply. The point is where the pin was put, not the place of the house.
      market.plan({ method: PIN, answer: { address: 'Abovyan Street', street: 'Abovyan Street', building: '11' } });
      return movePin(home);
    },
    saved: ['Abovyan Street', home, '11'],
  },
  {
    name: 'the pin moved away from all streets, and named',
    opened: known,
    change: async ({ movePin, save, read, typeStreet }) => {
      await movePin(lake);
      // The known street and number don't fit the lake and are emptied. Without words the point
      // isn't handed over either, but the pin stays and belongs to whatever is typed next, even
      // the old street name.
      expect(await save()).toEqual(['', noPoint, '']);
      expect(read()).toMatchObject({ street: '', building: '' });
      await typeStreet('Abovyan Street');
    },
    saved: ['Abovyan Street', lake, ''],
  },
  {
    name: 'the pin moved for a name without a place',
    opened: unplaced,
    // 'Old mill' has no place of its own on the map, so it counts as people's name for the spot
    // and stays.
    change: ({ movePin }) => movePin(lake),
    saved: ['Old mill', lake, ''],
  },
  {
    name: 'the pin of a name moved',
    opened: pinned,
    change: ({ movePin }) => movePin(shore),
    saved: ['Old mill', shore, ''],
  },
  { name: 'only looked at', opened: known, change: async () => {}, saved: undefined },
  { name: 'only looked at, with a pin', opened: pinned, change: async () => {}, saved: undefined },
  {
    name: 'as one text, only looked at',
    opened: { useLegacyApi: true, street: 'Abovyan Street 12', geo: home },
    change: async () => {},
    saved: undefined,
  },
])('an address: $name', async ({ opened, change, saved }) => {
  // The first look-ups are finished before the change, but replies to the change are not awaited
  // here: "Save" itself has to wait for them.
  const page = await open(opened);
  await answered();
  await change(page);
  expect(await page.save()).toEqual(saved);
});

// `late` names the request whose reply is held back. `first` sends it, and `then` does something
// newer before the reply arrives.
test.each<{
  name: string;
  opened: Partial<AddressSelectorParams>;
  late: string;
  first: (page: Page) => Promise<unknown>;
  then: (page: Page) => Promise<unknown>;
  saved: unknown;
}>([
  {
    name: 'other words typed after a house was picked',
    opened: known,
    late: HOUSE,
    first: ({ pickHouse }) => pickHouse('24'),
    then: ({ typeStreet }) => typeStreet('Old mill'),
    saved: ['Old mill', noPoint, ''],
  },
  {
    name: 'a mistake in the street corrected after a number was typed',
    opened: { ...known, locationId: kentron },
    late: HOUSE,
    first: ({ typeNumber }) => typeNumber('15/2'),
    // The words end up as they were when the look-up began, so its late reply is still valid and
    // supplies the point.
    then: async ({ typeStreet }) => {
      await typeStreet('Abovyan Stree');
      await typeStreet('Abovyan Street');
    },
    saved: ['Abovyan Street', placeOf('Abovyan Street 15'), '15/2'],
  },
  {
    name: 'another house picked',
    opened: known,
    late: HOUSE,
    first: ({ pickHouse }) => pickHouse('24'),
    then: ({ pickHouse }) => pickHouse('30'),
    saved: ['Abovyan Street', placeOf('Abovyan Street 30'), '30'],
  },
  {
    name: 'the pin moved after a house was picked',
    opened: known,
    late: HOUSE,
    first: ({ pickHouse }) => pickHouse('24'),
    // The place of number 24 isn't known yet when the pin moves, so the words aren't treated as a
    // known house and stay with the new pin.
    then: ({ movePin }) => movePin(lake),
    saved: ['Abovyan Street', lake, '24'],
  },
  {
    name: 'a house picked after the pin was moved',
    opened: known,
    late: PIN,
    first: ({ movePin }) => movePin(lake),
    then: ({ pickHouse }) => pickHouse('24'),
    saved: ['Abovyan Street', placeOf('Abovyan Street 24'), '24'],
  },
  {
    name: 'the pin moved again',
    opened: pinned,
    late: PIN,
    first: ({ movePin }) => movePin(home),
    then: ({ movePin }) => movePin(shore),
    saved: ['Old mill', shore, ''],
  },
  {
    name: 'a name typed after the pin was moved away from all streets',
    opened: known,
    late: PIN,
    first: ({ movePin }) => movePin(lake),
    // The name is newer than the move, so the late reply leaves it alone, and as there is no
    // street at the lake the pin becomes its place.
    then: ({ typeStreet }) => typeStreet('Old mill'),
    saved: ['Old mill', lake, ''],
  },
  {
    name: 'a house number typed after the pin was moved away from all streets',
    opened: known,
    late: PIN,
    first: ({ movePin }) => movePin(lake),
    then: async ({ typeNumber }) => {
      await typeNumber('24');
      // Makes sure that the look-up of the house has begun before the pin's reply is released.
      await waitFor(() => expect(market.requests(HOUSE)).toHaveLength(1));
    },
    saved: ['Abovyan Street', placeOf('Abovyan Street 24'), '24'],
  },
  {
    name: 'a number that isn’t suggested, typed after the pin was moved away from all streets',
    opened: { ...known, locationId: kentron },
    late: PIN,
    first: ({ movePin }) => movePin(lake),
    then: async ({ typeNumber }) => {
      await typeNumber('12/1');
      // Waits for this number's requests alone. The pin's reply is still held, so waiting for all
      // of them would time out.
      await answered('12/1');
    },
    saved: ['Abovyan Street', lake, '12/1'],
  },
  {
    name: 'a name typed after the pin was moved to a street',
    opened: known,
    late: PIN,
    // About 100 m north of `home`, where the map does know a street. The pin then belongs to that
    // street and not to the typed name, which is left without a point.
    first: ({ movePin }) => movePin({ ...home, lat: 40.182 }),
    then: ({ typeStreet }) => typeStreet('Old mill'),
    saved: ['Old mill', noPoint, ''],
  },
])('a late reply changes nothing of what is newer: $name', async ({ opened, late, first, then, saved }) => {
  const page = await open(opened);
  await answered();
  const reply = createGate();
  // Planned after the screen has settled, so the first look-ups don't use it up. With `times: 1`
  // just one reply is held, and later requests of the same kind are answered at once.
  market.plan({ method: late, times: 1, until: reply.opened });
  await first(page);
  await then(page);
  reply.open();
  await answered();
  expect(await page.save()).toEqual(saved);
});

test('the pin’s address gets lost: people are told, the map goes back, and nothing is saved', async () => {
  const page = await open(known);
  await answered();
  lose(PIN);
  await page.movePin(lake);
  // False means that the screen stays open, so people can see the message and the restored
  // address.
  expect(await page.save()).toBe(false);
  expect(appStore.getState().overlay.message).not.toBeNull();
  // The map keeps the zoom that people had chosen.
  const region = { latitude: home.lat, longitude: home.long, latitudeDelta: 0.01, longitudeDelta: 0.01 };
  expect(page.showOnMap).toHaveBeenCalledWith(region);
  // The opened address is back in place, so a second "Save" goes through and reports no change.
  expect(await page.save()).toBeUndefined();
});

test('a pin keeps its place under a new name, even if the first look-up is late or gets lost', async () => {
  const reply = createGate();
  market.plan({ method: PIN, times: 1, until: reply.opened });
  const slow = await open(pinned);
  await slow.typeStreet('New mill');
  // Not awaited yet: "Save" waits for the held reply, which is released on the next line. Awaiting
  // it here would block the test.
  const saved = slow.save();
  reply.open();
  expect(await saved).toEqual(['New mill', lake, '']);

  // The same with a reply that is lost instead of late. The pin must not depend on the look-up
  // having succeeded.
  market.plan({ method: PIN, times: 1, drop: true });
  const cut = await open(pinned);
  await answered();
  await cut.typeStreet('New mill');
  expect(await cut.save()).toEqual(['New mill', lake, '']);
});

test('a look at an address waits for nothing', async () => {
  const reply = createGate();
  market.plan({ method: PIN, times: 1, until: reply.opened });
  const page = await open(known);
  // The reply is still held at this point, so a result at all proves that an unchanged address
  // doesn't wait for it.
  expect(await page.save()).toBeUndefined();
  reply.open();
});

test('an address without a place gets it once people open it, and "Save" waits for it', async () => {
  const reply = createGate();
  market.plan({ method: HOUSE, until: reply.opened });
  // The street and number are known but their place isn't, so the hook looks the house up without
  // any action by people.
  const page = await open({ ...known, isRegionCords: true, locationId: kentron });
  const saved = page.save();
  reply.open();
  expect(await saved).toEqual(['Abovyan Street', placeOf('Abovyan Street 12'), '12']);
});

test('a typed number is looked up without waiting for its suggestions', async () => {
  const reply = createGate();
  market.plan({ method: HOUSES, until: reply.opened });
  const page = await open({ ...known, locationId: kentron });
  await page.typeNumber('12/1');
  // The suggestions are still held back, so this request can't have been caused by them.
  await waitFor(() => expect(market.requests(HOUSE)).toHaveLength(1));
  reply.open();
  expect(await page.save()).toEqual(['Abovyan Street', placeOf('Abovyan Street 12'), '12/1']);
});

// A reply to an older text shows only if the newer text continues it. 'Ter' may fill in until
// 'Terya' is answered, but doesn't replace the newer answer. 'Terya' is no help once people have
// shortened the text to 'Ter', and 'Komi' doesn't fit 'Ter' at all.
test.each([
  { asked: 'Ter', typed: 'Terya', replies: ['Ter', 'Terya'], shown: ['Ter', 'Terya'] },
  { asked: 'Ter', typed: 'Terya', replies: ['Terya', 'Ter'], shown: ['Terya', 'Terya'] },
  { asked: 'Terya', typed: 'Ter', replies: ['Terya', 'Ter'], shown: [undefined, 'Ter'] },
  { asked: 'Komi', typed: 'Ter', replies: ['Ter', 'Komi'], shown: ['Ter', 'Ter'] },
])('typed: $asked, $typed; answered: $replies; suggested: $shown', async ({ asked, typed, replies, shown }) => {
  const page = await open(empty);
  const gates = new Map<string, () => void>();
  for (const text of [asked, typed]) {
    const gate = createGate();
    gates.set(text, gate.open);
    // The one suggestion repeats the text that was asked for, so the list on screen tells whose
    // reply is showing.
    market.plan({ method: STREETS, times: 1, until: gate.opened, answer: [{ place_id: text, description: text }] });
    await page.typeStreet(text);
    // Waits until this text has sent its own request. Otherwise the next plan and the next text
    // could come too early, and a gate would no longer belong to its text.
    await waitFor(() => expect(market.requests(STREETS)).toHaveLength(gates.size));
  }
  const seen: (string | undefined)[] = [];
  for (const text of replies) {
    gates.get(text)?.();
    // Waits for this text alone, since the other gate may still be closed.
    await answered(text);
    seen.push(page.readSuggestions('street')?.[0]);
  }
  expect(seen).toEqual(shown);
});

test('late streets don’t replace house numbers', async () => {
  const page = await open(empty);
  const reply = createGate();
  market.plan({ method: STREETS, until: reply.opened });
  await page.typeStreet('Teryan Street');
  await waitFor(() => expect(market.requests(STREETS)).toHaveLength(1));
  // People have moved on to the number while the streets are still on their way, and the list must
  // stay with the number.
  await page.typeNumber('48');
  await waitFor(() => expect(page.readSuggestions('building')).toEqual(['48']));
  reply.open();
  await answered();
  expect(page.readSuggestions('building')).toEqual(['48']);
});

test('the map names a place that has no address yet', async () => {
  // Planned before opening, because the look-up of the point starts with the screen.
  market.plan({ method: PIN, answer: { address: 'Teryan Street', street: 'Teryan Street', building: '7' } });
  const page = await open({ geo: home });
  await answered();
  expect(await page.save()).toEqual(['Teryan Street', home, '7']);
});

test('a house that was picked, but that the map doesn’t know, is refused', async () => {
  market.plan({ method: HOUSE, answer: { address: '' } });
  const page = await open(known);
  await page.pickHouse('24');
  expect(await page.save()).toBe(false);
  expect(store.getState().overlay.message).not.toBeNull();
  // Both fields are emptied, so the refused house can't be saved by pressing "Save" again.
  expect(page.read()).toMatchObject({ street: '', building: '' });
});

test('a pin moved on a map of half the country is looked up once people have zoomed in', async () => {
  const page = await open(empty);
  // A span of 2 degrees is too coarse to tell which street is meant, so the look-up is put off.
  await page.movePin(lake, 2);
  expect(market.requests(PIN)).toHaveLength(0);
  // Zooming in makes up for the postponed look-up although the pin hasn't moved again.
  await page.movePin(lake, 0.01, false);
  expect(market.requests(PIN)).toHaveLength(1);
  // The place has been looked up by now, so zooming in further sends no second request.
  await page.movePin(lake, 0.005, false);
  expect(market.requests(PIN)).toHaveLength(1);
});

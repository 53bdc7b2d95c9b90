/*
 * Runs two tables: one of what saving an address hands back, one of whether a stopped map counts
 * as a new place. A row of the first table lists just what differs from a shared base address and
 * base params, and expects either a triple of street, point and building, or undefined for no
 * change. Its `save` calls run while the table is built, before the first test starts.
 */
import type { AddressSelectorParams } from './AddressSelectorParams';
import { type ChosenAddress, getSavedAddress, isNewPlace, noPoint } from './addressRules';

const home = { lat: 40.18, long: 44.51 };
/**
 * 0.01 degrees north of `home`, roughly 1.1 km, on the same longitude.
 */
const moved = { lat: 40.19, long: 44.51 };
const selectValue = () => {};
const known = { selectValue, street: 'Abovyan Street', building: '12', geo: home };

/**
 * `building: undefined` overrides the '12' of `known`, so a row opens without a number unless its
 * params bring one. The only suggestion by default is '14', which makes '99' an unsuggested
 * number.
 */
const save = (address: Partial<ChosenAddress>, params: Partial<AddressSelectorParams> = {}, buildings = ['14']) =>
  getSavedAddress(
    {
      street: 'Abovyan Street',
      building: '',
      point: home,
      isFromMap: false,
      isBuildingPicked: false,
      ...address,
    },
    { ...known, building: undefined, ...params },
    buildings.map((description) => ({ place_id: description, description })),
  );

const withBuilding = { streetOnly: 1, building: '12' } as const;

// A new street with the old point loses that point: 'Teryan' at `home` gives `noPoint`, but at
// `moved` it keeps `moved`.
test.each([
  { name: 'nothing changed', saved: save({}), expected: undefined },
  {
    name: 'nothing changed, with the address as one text',
    saved: save({}, { useLegacyApi: true }),
    expected: ['Abovyan Street', home, ''],
  },
  { name: 'another street', saved: save({ street: 'Teryan', point: moved }), expected: ['Teryan', moved, ''] },
  { name: 'a typed street', saved: save({ street: 'Teryan' }), expected: ['Teryan', noPoint, ''] },
  {
    name: 'a street without a position',
    saved: save({ street: 'Teryan', point: noPoint }),
    expected: ['Teryan', noPoint, ''],
  },
  {
    name: 'a typed building that was not suggested',
    saved: save({ building: '99', point: moved }, withBuilding),
    expected: ['Abovyan Street', noPoint, '99'],
  },
  {
    name: 'a typed building that was suggested',
    saved: save({ building: '14', point: moved }, withBuilding),
    expected: ['Abovyan Street', moved, '14'],
  },
  {
    name: 'a picked building',
    // Picking a building empties the suggestions.
    saved: save({ building: '14', isBuildingPicked: true, point: moved }, withBuilding, []),
    expected: ['Abovyan Street', moved, '14'],
  },
  {
    name: 'a picked building whose place could not be looked up',
    saved: save({ building: '14', isBuildingPicked: true }, withBuilding, []),
    expected: ['Abovyan Street', noPoint, '14'],
  },
  {
    name: 'a building from the map',
    saved: save({ building: '16', isFromMap: true, point: moved }, withBuilding),
    expected: ['Abovyan Street', moved, '16'],
  },
  {
    name: 'the same address, found at another place on the map',
    saved: save({ building: '12', isFromMap: true, point: moved }, withBuilding),
    expected: ['Abovyan Street', moved, '12'],
  },
  {
    name: 'an address that the map filled in at the start',
    saved: save({ building: '1', isFromMap: true }, { ...withBuilding, street: '', building: '' }),
    expected: ['Abovyan Street', home, '1'],
  },
  { name: 'emptied fields', saved: save({ street: '' }), expected: ['', home, ''] },
  { name: 'fields that were empty before', saved: save({ street: '' }, { street: '' }), expected: undefined },
])('saving $name', ({ saved, expected }) => expect(saved).toEqual(expected));

// The first row is 0.00001 degrees off on both axes, about a metre, and isn't new. A latitude of
// 40.2 is 0.01 degrees off and is new, unless the map spans a whole degree of longitude.
test.each([
  { name: 'almost at the address', latitude: 40.19001, point: moved, isNew: false },
  { name: 'somewhere else', latitude: 40.2, point: moved, isNew: true },
  { name: 'somewhere before there is an address', latitude: 40.2, point: noPoint, isNew: true },
  { name: 'where it shows half the country', latitude: 40.2, point: moved, longitudeDelta: 1, isNew: false },
])('the map has stopped $name', ({ isNew, point, ...region }) =>
  expect(isNewPlace({ longitude: 44.51001, ...region }, point)).toBe(isNew),
);

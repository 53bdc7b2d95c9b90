import type { AddressSelectorParams } from './AddressSelectorParams';
import { type ChosenAddress, getSavedAddress, isNewPlace, noPoint } from './addressRules';

const home = { lat: 40.18, long: 44.51 };
const moved = { lat: 40.19, long: 44.51 };
const selectValue = () => {};
const known = { selectValue, street: 'Abovyan Street', building: '12', geo: home };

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
  { name: 'emptied fields', saved: save({ street: '' }), expected: ['', home, ''] },
  { name: 'fields that were empty before', saved: save({ street: '' }, { street: '' }), expected: undefined },
])('saving $name', ({ saved, expected }) => expect(saved).toEqual(expected));

test.each([
  { name: 'back where the address is', centre: [40.180001, 44.510001], isNew: false },
  { name: 'almost at the pin', centre: [40.19001, 44.51001], isNew: false },
  { name: 'somewhere else', centre: [40.2, 44.51], isNew: true },
])('the map has stopped $name', ({ centre: [latitude, longitude], isNew }) => {
  expect(isNewPlace({ latitude, longitude }, moved, home)).toBe(isNew);
  expect(isNewPlace({ latitude, longitude }, noPoint, null)).toBe(false);
});

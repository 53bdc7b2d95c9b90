import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { startTestApp } from '../../../../test/startTestApp';
import { MapMode } from '@/common/enums';
import type { AddressSelectorParams } from './AddressSelectorParams';
import { noPoint } from './addressRules';
import { useAddressChoice } from './useAddressChoice';

const { market, store } = startTestApp();

const geo = { lat: 40.1811, long: 44.5157 };
const address = { street: 'Abovyan Street', building: '12' };
const params = { selectValue: () => {}, ...address, geo, streetOnly: MapMode.StreetOnly };

function open(others: Partial<AddressSelectorParams> = {}) {
  const map = { current: { animateToRegion: () => {} } };
  const { result } = renderHook(() => useAddressChoice({ ...params, ...others }, map), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const pickHouse = async (number: string) => {
    await act(async () => result.current.typeBuilding(number));
    await act(async () => result.current.pick({ place_id: number, description: number }, 'building'));
    return result.current.address.point;
  };
  return { result, pickHouse };
}

test('a house picked before the old address has been looked up is saved with its own point', async () => {
  market.plan({ method: 'Location/getAddressDetailsByCoordinates', until: new Promise(() => {}) });
  const { result, pickHouse } = open();
  await waitFor(() => expect(market.requests()).toHaveLength(1));
  const point = await pickHouse('24');
  expect(result.current.getSaved()).toEqual(['Abovyan Street', point, '24']);
  expect(point).not.toEqual(geo);
});

test('a house is looked up in the street that was typed last', async () => {
  const { result, pickHouse } = open();
  await waitFor(() => expect(result.current.address.chosenStreet).not.toBe(''));
  act(() => result.current.typeStreet('Teryan Street'));
  await pickHouse('24');
  expect(market.requests('Location/getAddressDetails')[0].query.address).toBe('Teryan Street,24');
});

test('a late report of where the map opened keeps the house picked since', async () => {
  const { result, pickHouse } = open();
  const first = await pickHouse('24');
  const second = await pickHouse('30');
  const moveTo = ({ lat, long }: typeof first) =>
    act(async () => result.current.moveMap({ latitude: Number(lat), longitude: Number(long) }));
  await moveTo(first);
  expect(result.current.address).toMatchObject({ building: '30', point: second });
  await moveTo(first);
  await waitFor(() => expect(result.current.address).toMatchObject({ building: '24', point: first }));
});

test('an address is never saved with the place of the one before', async () => {
  const { result, pickHouse } = open();
  await pickHouse('24');
  market.plan({ method: 'Location/getAddressDetails', drop: true });
  await pickHouse('30');
  await waitFor(() => expect(result.current.isLookingUp).toBe(false));
  expect(result.current.getSaved()).toEqual(['Abovyan Street', noPoint, '30']);

  await act(async () => result.current.moveMap({ latitude: 40.19, longitude: 44.52 }));
  await waitFor(() => expect(result.current.address.isFromMap).toBe(true));
  act(() => result.current.typeStreet('Teryan Street'));
  await act(async () => result.current.typeBuilding('12'));
  expect(result.current.getSaved()).toEqual(['Teryan Street', noPoint, '12']);
});

const noGeo = { lat: 0, long: 0 };
const found = { street: 'Teryan Street', building: '7' };

test.each([
  { name: 'whose point has another address', others: {}, shown: address },
  { name: 'that can’t be found', others: { geo: noGeo }, shown: address },
  {
    name: 'that is empty',
    others: { street: '', building: '' },
    shown: found,
    saved: [found.street, geo, found.building],
  },
])('a look at an address $name', async ({ others, shown, saved }) => {
  market.plan({ method: 'Location/getAddressDetailsByCoordinates', answer: { address: found.street, ...found } });
  market.plan({ method: 'Location/getAddressDetails', answer: { address: '' } });
  const { result } = open(others);
  const requests = () => Object.values(store.getState().api.queries).map((request) => request?.status);
  await waitFor(() => expect(requests()).toEqual(['fulfilled']));
  await act(async () => {});
  expect(result.current.address).toMatchObject(shown);
  expect(result.current.getSaved()).toEqual(saved);
  expect(store.getState().overlay.message).toBeNull();
});

test('the pin finds an address again after the street was emptied', async () => {
  const { result } = open();
  act(() => result.current.typeStreet(''));
  expect(result.current.address.point).toEqual(noPoint);
  await act(async () => result.current.moveMap({ latitude: 40.1812, longitude: 44.5158 }));
  await waitFor(() => expect(result.current.address.street).not.toBe(''));
});

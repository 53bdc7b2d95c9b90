import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { startTestApp } from '../../../../test/startTestApp';
import { MapMode } from '@/common/enums';
import { useAddressChoice } from './useAddressChoice';

const { market, store } = startTestApp();

const geo = { lat: 40.1811, long: 44.5157 };
const params = { selectValue: () => {}, street: 'Abovyan Street', building: '12', geo, streetOnly: MapMode.StreetOnly };

function open() {
  const map = { current: { animateToRegion: () => {} } };
  const { result } = renderHook(() => useAddressChoice(params, map), {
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

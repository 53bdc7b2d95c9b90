/*
 * Renders the payment parameters with the real store and follows a change of duration: a press
 * puts a picker into the store's overlay state, and the test calls that picker's callback itself
 * instead of drawing the picker.
 */
import { ThemeProvider } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { LightTheme } from '@/ui/theme/theme';
import { PaymentParamsComponent } from './PaymentParamsComponent';

const data = { Duration: '', Price: '', Place: 'Homepage' };
/**
 * Labels lead to days, and days to prices: the default of 7 shows '2,000 ֏', and choosing 30 shows
 * '5,000 ֏'.
 */
const durationData = { data: { '7 days': 7, '30 days': 30 }, priceStr: { 7: '2,000 ֏', 30: '5,000 ֏' } };

test('another duration shows its price and is reported once', () => {
  const onDurationChange = jest.fn();
  render(
    <Provider store={store}>
      <ThemeProvider value={LightTheme}>
        <PaymentParamsComponent {...{ data, durationData, onDurationChange }} defaultDuration={7} />
      </ThemeProvider>
    </Provider>,
  );
  expect(screen.getByText('2,000 ֏')).toBeTruthy();
  expect(screen.getByText('Homepage')).toBeTruthy();

  fireEvent.click(screen.getByRole('button', { name: '7 days' }));
  const { picker } = store.getState().overlay;
  expect(picker).toMatchObject({ title: 'Duration', selectedValue: 7, allowDeselect: false });
  act(() => picker?.selectFct?.(30));
  expect(screen.getByText('30 days')).toBeTruthy();
  expect(screen.getByText('5,000 ֏')).toBeTruthy();
  // A single call with 30 also proves that the default duration wasn't reported on the first
  // render.
  expect(onDurationChange.mock.calls).toEqual([[30]]);
});

/*
 * Checks which text the dram field shows and which amount it reports for various separators and
 * stray characters. `Field` holds the state as a parent would and prints the reported amount in an
 * `<output>`, whose role is `status`.
 */
import { ThemeProvider } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { LightTheme } from '@/ui/theme/theme';
import { DramTextInput } from './DramTextInput';

function Field() {
  const [amount, setAmount] = useState('');
  return (
    <ThemeProvider value={LightTheme}>
      <DramTextInput value={amount} onChangeText={setAmount} isBottomSheetInput={false} />
      <output>{amount}</output>
    </ThemeProvider>
  );
}

const field = () => screen.getByRole<HTMLInputElement>('textbox');

// In "250,000" the comma groups digits and goes; in "1000,5" it starts a fraction, which stays
// visible until blur.
test.each([
  ['1000.00', '1000.00', '1000'],
  ['1000,5', '1000,5', '1000'],
  ['1000.', '1000.', '1000'],
  ['250,000', '250000', '250000'],
  ['1.250.000', '1250000', '1250000'],
  ['1 000,00', '1000,00', '1000'],
  ['1000.00 դր.', '1000.', '1000'],
  ['.', '.', ''],
])('%j, typed or pasted, shows as %j and counts as %j', (text, shown, amount) => {
  // Runs the case character by character, then as one paste; both must end alike. Without the
  // unmount, the second round would find two text boxes and `getByRole` would throw.
  for (const steps of [[...text], [text]]) {
    const { unmount } = render(<Field />);
    for (const step of steps) fireEvent.change(field(), { target: { value: field().value + step } });
    expect(field().value).toBe(shown);
    expect(screen.getByRole('status').textContent).toBe(amount);
    fireEvent.blur(field());
    expect(field().value).toBe(amount);
    unmount();
  }
});

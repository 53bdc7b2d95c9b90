/*
 * Renders the radio chips and checks their labels, which one is on, and the index each press
 * reports. The prop decides what is on, so pressing the chips in turn changes nothing on screen.
 */
import { ThemeProvider } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react';
import i18n from '@/i18n/i18n';
import { LightTheme } from '@/ui/theme/theme';
import { RadioButtonGroup } from './RadioButtonGroup';

// The chip for all is found by its translated label, so "All" in the cases needs English.
beforeAll(() => i18n.changeLanguage('en'));

test.each<[string, string[], boolean | undefined, number | undefined, string[], [string | undefined, number[]]]>([
  ['a chip for all comes first', ['New', 'Used'], undefined, undefined, ['All', 'New', 'Used'], ['All', [-1, 0, 1]]],
  ['an option called All is used as that chip', ['New', 'All'], undefined, 0, ['New', 'All'], ['New', [0, -1]]],
  ['it is on while nothing is chosen', ['New', 'All'], undefined, -1, ['New', 'All'], ['All', [0, -1]]],
  ['an order has no chip for all', ['Newest', 'Cheapest'], false, -1, ['Newest', 'Cheapest'], [undefined, [0, 1]]],
])('%s', (_, options, allOption, chosen, labels, [on, reported]) => {
  const onSelect = jest.fn();
  render(
    <ThemeProvider value={LightTheme}>
      <RadioButtonGroup options={options} allOption={allOption} selectedOptionIndex={chosen} onSelect={onSelect} />
    </ThemeProvider>,
  );
  const chips = screen.getAllByRole('radio');
  expect(chips.map((chip) => chip.textContent)).toEqual(labels);
  expect(screen.queryByRole('radio', { checked: true })?.textContent).toBe(on);
  chips.forEach((chip) => fireEvent.click(chip));
  // Each call has one argument, so [[-1], [0], [1]] becomes [-1, 0, 1], in the order of the
  // presses.
  expect(onSelect.mock.calls.flat()).toEqual(reported);
});

/*
 * Renders the category's filters from a form with irregular sections, and checks that the usable
 * rows still appear.
 */
import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react';
import type { FilterForm } from '@/api/endpoints/FilterForm';
import { LightTheme } from '@/ui/theme/theme';
import { AttributeFilters } from './AttributeFilters';

test('sections without rows or a title, or with their rows in a record, don’t hide the others', () => {
  const row = { name: 'km', title: 'Mileage', type: 'range_int', data: { From: 'km1' } };
  // The first entry needs its title, because it alone decides that the list holds sections. The
  // second has a record with a null row, the third a null title.
  const attr = [
    { sectionTitle: 'Look' },
    { sectionTitle: 'Car', data: { 2: row, 3: null } },
    { sectionTitle: null, data: [{ ...row, data: { To: 'km2' } }] },
  ];
  render(
    <ThemeProvider value={LightTheme}>
      <AttributeFilters filters={{ attr } as unknown as FilterForm} filterValues={{}} setFilterKey={jest.fn()} />
    </ThemeProvider>,
  );
  // A title without rows must not leave an empty block behind.
  expect(screen.queryByText('Look')).toBeNull();
  expect(screen.getByText('Car')).toBeTruthy();
  expect(screen.getByPlaceholderText('From')).toBeTruthy();
  expect(screen.getByPlaceholderText('To')).toBeTruthy();
});

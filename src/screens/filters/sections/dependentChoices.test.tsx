import { ThemeProvider } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import type { IdPair } from '@/api/endpoints/FilterForm';
import '@/i18n/i18n';
import type { FilterValues } from '@/store/searchSlice';
import { LightTheme } from '@/ui/theme/theme';
import { BrandModelFilter } from './BrandModelFilter';
import { CompatibilityFilter } from './CompatibilityFilter';
import { type FilterValue, withFilter } from '../filterRules';

const tavra: IdPair = ['Tavra', 1];
const kairo: IdPair = ['Kairo', 3];
const city: IdPair = ['City', 11];
const prime: IdPair = ['Prime', 31];
/** Not listed in the form, which may be older than the choice. */
const unlisted: IdPair = ['Classic', 39];

/**
 * Becomes { Tavra: 1, Kairo: 3 }, labels mapped to ids.
 */
const brands = { title: 'Brand', data: Object.fromEntries([tavra, kairo]) };
const models = {
  title: 'Model',
  data: {
    list: [
      { brand_id: 1, models: [city] },
      { brand_id: 3, models: [prime] },
    ],
  },
};
const generations = {
  name: 'cc_gid',
  data: {
    list: [
      { model_id: 11, generations: [['I', 111] satisfies IdPair] },
      { model_id: 31, generations: [['I', 311] satisfies IdPair] },
    ],
  },
};

const form = {
  brand: [
    { ...brands, name: 'bid' },
    { ...models, name: 'mid' },
  ],
  compat: { data: [{ ...brands, name: 'cc_bid' }, { ...models, name: 'cc_mid' }, generations] },
};

const chosen: FilterValues = { bid: [tavra, kairo], mid: [city, prime, unlisted] };
/**
 * Generations are held as bare ids, not pairs; 399 is in no list, just like the model 39.
 */
const compatible: FilterValues = { cc_bid: [tavra, kairo], cc_mid: [city, prime, unlisted], cc_gid: [111, 311, 399] };

// In the first case only Tavra stays: Prime is listed under brand 3 and goes, City under brand 1
// stays, and Classic stays because no list ties it to a dropped brand.
test.each<[string, typeof BrandModelFilter, FilterValues, string, IdPair[], FilterValues]>([
  ['a brand’s models go with it', BrandModelFilter, chosen, 'Brand', [tavra], { bid: [tavra], mid: [city, unlisted] }],
  ['no models without brands', BrandModelFilter, chosen, 'Brand', [], {}],
  [
    'a compatible brand’s models and generations go with it',
    CompatibilityFilter,
    compatible,
    'Brand',
    [tavra],
    { cc_bid: [tavra], cc_mid: [city, unlisted], cc_gid: [111, 399] },
  ],
  ['nothing fits without brands', CompatibilityFilter, compatible, 'Brand', [], {}],
  [
    'a compatible model’s generations go with it',
    CompatibilityFilter,
    compatible,
    'Model',
    [prime, unlisted],
    { cc_bid: [tavra, kairo], cc_mid: [prime, unlisted], cc_gid: [311, 399] },
  ],
])('%s', (_, Filter, before, row, choice, after) => {
  // Each call builds on the result of the one before, so a section may set several keys for one
  // choice.
  let values = before;
  const setFilterKey = (key: string, value: FilterValue) => {
    values = withFilter(values, key, value);
  };
  // Opening the sheet hands over the choice at once, so the values are final as soon as the click
  // returns.
  const sheet = {
    open: ({ selectValue }: { selectValue: (brands: IdPair[]) => void }) => selectValue(choice),
    close() {},
  };
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <ThemeProvider value={LightTheme}>
        <Filter
          filters={form}
          filterValues={before}
          setFilterKey={setFilterKey}
          isOld={() => false}
          multiSelectBottomSheetRef={{ current: sheet }}
        />
      </ThemeProvider>
    </SafeAreaProvider>,
  );
  // Matches the start of the name only, so the text of the current choice may follow the title.
  fireEvent.click(screen.getByRole('combobox', { name: new RegExp(`^${row}`) }));
  // toEqual treats a key set to undefined like a missing one, so {} accepts both.
  expect(values).toEqual(after);
});

/*
 * Renders the block with the real store, theme and translations, and checks what a user would see:
 * which way to pay is marked, what the top-up field holds and which texts appear. The opening of
 * routes is mocked, and the wallet's balance is written into the query cache before a test. The
 * table covers single renders; the two tests after it follow a choice over several renders, and
 * the closing and reopening of the sheet.
 */
import { ThemeProvider } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { walletApi } from '@/api/endpoints/wallet';
import i18n from '@/i18n/i18n';
import { navigationRef } from '@/routing/navigationRef';
import { store } from '@/store/store';
import { setUserData } from '@/store/userSlice';
import { TooltipProvider } from '@/ui/tooltips/TooltipProvider';
import { LightTheme } from '@/ui/theme/theme';
import { PurchaseOptionsBlock } from './PurchaseOptionsBlock';

/**
 * Jest lifts `jest.mock` above the imports, and lets its factory refer to outer variables when
 * their names begin with `mock`. The inner arrow reads the variable when the hook is called, by
 * when it has been set.
 */
const mockOpenRoute = jest.fn();
jest.mock('@/routing/openRoute', () => ({ useOpenRoute: () => mockOpenRoute }));

type Props = ComponentProps<typeof PurchaseOptionsBlock>;

const Block = (props: Props) => (
  <Provider store={store}>
    <ThemeProvider value={LightTheme}>
      <TooltipProvider>
        <PurchaseOptionsBlock {...props} />
      </TooltipProvider>
    </ThemeProvider>
  </Provider>
);

const INDIVIDUAL = 0;
const BUSINESS = 2;
/**
 * The last id becomes the category and the one before it the subcategory when a bundle is bought,
 * so 64 and 61 are expected below.
 */
const bundle = (available: number) => ({ available, from: 10, categoryIds: [3, 61, 64] });
/**
 * Undefined when neither radio button is there, which is how a row says that no choice is offered.
 */
const chosen = () => ['Bundle', 'Wallet'].find((name) => screen.queryByRole('radio', { name, checked: true }));
const field = () => (screen.queryByRole('textbox') as HTMLInputElement | null)?.value;

beforeAll(() => i18n.changeLanguage('en'));
// With 500 dram in the wallet, a price of 1500 lacks 1000, the amount the top-up field should
// start with.
beforeEach(async () => {
  await store.dispatch(walletApi.util.upsertQueryData('getWalletInfo', undefined, { balance: '500 ֏' }));
});

// After its title, a row holds the account type, the props, the marked way to pay, the top-up
// field's value and the texts to be found. A price of 650 lacks 150, yet the field starts with
// 200, the lowest amount. `new Date(2023, 10, 14)` is in November, since months count from 0.
test.each<[string, typeof INDIVIDUAL | typeof BUSINESS, Props, string | undefined, string | undefined, string[]]>([
  [
    'the wallet lacks money',
    INDIVIDUAL,
    { price: 1500 },
    undefined,
    '1000',
    ['1,500\u00a0֏', 'You do not have sufficient'],
  ],
  ['it lacks less than the lowest amount for a top-up', INDIVIDUAL, { price: '650' }, undefined, '200', ['650\u00a0֏']],
  ['a bundle pays', BUSINESS, { price: 1500, bundleData: bundle(3) }, 'Bundle', undefined, ['From Bundle (3/10)']],
  [
    'the bundle is used up',
    BUSINESS,
    { price: 1500, bundleData: bundle(0), noAvailableActiveBundle: true },
    'Bundle',
    undefined,
    ['(0/10)', 'There isn’t enough left', 'Purchase a Bundle'],
  ],
  [
    'the bundle has too few ads left',
    BUSINESS,
    { price: 1500, bundleData: bundle(4), noAvailableActiveBundle: true },
    'Bundle',
    undefined,
    ['(4/10)', 'There isn’t enough left'],
  ],
  [
    'a bundle may be bought',
    INDIVIDUAL,
    { price: 400, showBundleOptionWhenNoAvailableBundle: true },
    'Wallet',
    undefined,
    ['400\u00a0֏'],
  ],
  [
    'only the wallet pays',
    BUSINESS,
    { price: 1500, bundleData: bundle(3), hidePaymentMethodSelection: true },
    undefined,
    '1000',
    ['1,500\u00a0֏'],
  ],
  ['it is free', BUSINESS, { price: 0 }, undefined, undefined, ['Free']],
  [
    'it is renewed',
    BUSINESS,
    { price: 1500, isRenewed: true, firstRenewal: +new Date(2023, 10, 14) / 1000 },
    undefined,
    undefined,
    ['14.11.2023'],
  ],
  [
    'it is renewed later',
    INDIVIDUAL,
    { price: 1500, allowRemindLater: true, nextFreeRenewDate: 'May 5', selectedPurchaseMethod: 'later' },
    undefined,
    undefined,
    ['Later: May 5'],
  ],
])('%s', (_, account_type, props, marked, amount, texts) => {
  store.dispatch(setUserData({ account_type }));
  const { container } = render(<Block {...props} />);
  expect(chosen()).toBe(marked);
  expect(field()).toBe(amount);
  for (const text of texts) expect(container.textContent).toContain(text);
});

// Going from 3 ads to 2 keeps the wallet chosen, as does a change of the user's data; at 0 the
// choice is dropped and a business account falls back to the bundle.
test('a chosen wallet stays chosen while the bundle has something left, also when the block shows anew', () => {
  store.dispatch(setUserData({ account_type: BUSINESS }));
  const onPaymentMethodChange = jest.fn();
  const props = { price: 1500, onPaymentMethodChange };
  const first = render(<Block {...props} bundleData={bundle(3)} />);
  fireEvent.click(screen.getByRole('radio', { name: 'Wallet' }));
  fireEvent.click(screen.getByRole('radio', { name: 'Telcell' }));
  act(() => void store.dispatch(setUserData({ name: 'Ani' })));
  first.rerender(<Block {...props} bundleData={bundle(2)} />);
  const paymentChoice = { isBundleSelected: false, selectedPaymentOption: 'telcell' } as const;
  expect(onPaymentMethodChange).toHaveBeenLastCalledWith(paymentChoice);

  first.unmount();
  const { rerender } = render(<Block {...props} paymentChoice={paymentChoice} bundleData={bundle(2)} />);
  expect(chosen()).toBe('Wallet');
  expect(screen.getByRole('radio', { name: 'Telcell', checked: true })).toBeTruthy();
  rerender(<Block {...props} paymentChoice={paymentChoice} bundleData={bundle(0)} />);
  expect(chosen()).toBe('Bundle');
});

test('the sheet closes for buying a bundle, and opens again with the same choices', () => {
  jest.useFakeTimers();
  store.dispatch(setUserData({ account_type: BUSINESS }));
  const sheet = { dismiss: jest.fn(), open: jest.fn() };
  const post = { id: 7 } as Props['post'];
  const choice = { post, selectedRenewalsCount: 4, selectedAutoRenewValue: 2 };
  render(<Block price={5} bundleData={bundle(0)} noAvailableActiveBundle sheetRef={{ current: sheet }} {...choice} />);
  fireEvent.click(screen.getByText('Purchase a Bundle'));
  expect(sheet.dismiss).toHaveBeenCalled();
  const [route, { onClose, ...params }] = mockOpenRoute.mock.calls[0];
  expect([route, params]).toEqual(['AddBundleScreen', { screen: 'AddBundleScreen', category: 64, subcategory: 61 }]);

  // The listener is caught here, so the test itself can play the route change. Closing the bundle
  // screen alone mustn't open the sheet: it waits for the change and for the timers.
  const listen = jest.spyOn(navigationRef, 'addListener').mockReturnValue(() => {});
  onClose();
  expect(sheet.open).not.toHaveBeenCalled();
  (listen.mock.calls[0][1] as () => void)();
  jest.runAllTimers();
  expect(sheet.open).toHaveBeenCalledWith({ item: post, savedRenewalCount: 4, savedAutoRenewIndex: 2 });
});

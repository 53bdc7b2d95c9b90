import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { reportCrash } from '@/platform/crashReports';
import { createStore } from '@/store/store';
import { ErrorBoundary } from './ErrorBoundary';

jest.mock('@/platform/crashReports', () => ({ reportCrash: jest.fn() }));

test('an error replaces only the boundary’s content, is reported, and offers to try again', async () => {
  // React logs caught errors, too.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const error = new Error('null is not a list');
  let isBroken = true;
  const Part = () => {
    if (isBroken) throw error;
    return <p>Drawn</p>;
  };
  render(
    <Provider store={createStore()}>
      <p>Beside</p>
      <ErrorBoundary fallback={(tryAgain) => <button onClick={tryAgain}>{tryAgain ? 'Try again' : 'Trying'}</button>}>
        <Part />
      </ErrorBoundary>
    </Provider>,
  );

  fireEvent.click(screen.getByText('Try again'));
  await screen.findByText('Trying');
  await screen.findByText('Try again');
  isBroken = false;
  fireEvent.click(screen.getByText('Try again'));
  await screen.findByText('Drawn');
  screen.getByText('Beside');
  expect(jest.mocked(reportCrash).mock.calls.map(([reported]) => reported)).toEqual([error, error]);
});

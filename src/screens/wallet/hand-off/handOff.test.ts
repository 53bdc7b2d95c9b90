import { store } from '@/store/store';
import { claimReturn, noteHandOff } from './handOff';

test('a return counts once for each time that people have left to pay', () => {
  // Nobody has left to pay since the app started.
  expect(claimReturn()).toBeUndefined();
  noteHandOff({ screen: 'renew' });
  const forget = claimReturn();
  expect(claimReturn()).toBeUndefined();
  forget?.();
  expect(store.getState().app.data.lastStateBeforeAppRedirection?.screen).toBe(null);
});

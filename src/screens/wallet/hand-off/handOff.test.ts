import { store } from '@/store/store';
import { claimReturn, noteHandOff } from './handOff';

test('a return counts once for each time that people have left in this run', () => {
  // A hand-off from an earlier run doesn't count.
  expect(claimReturn()).toBeUndefined();
  noteHandOff({ screen: 'renew' });
  const forget = claimReturn();
  expect(claimReturn()).toBeUndefined();
  forget?.();
  expect(store.getState().app.data.lastStateBeforeAppRedirection?.screen).toBe(null);
});

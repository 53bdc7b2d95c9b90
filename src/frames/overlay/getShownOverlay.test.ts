/*
 * Runs overlay actions through the real reducer and checks which kind `getShownOverlay` picks from
 * the resulting state.
 */
import overlayReducer, {
  closeOverlay,
  openCalendarOverlay,
  openDatePickerOverlay,
  openMessageOverlay,
  openPickerOverlay,
  showLoadingOverlay,
} from '@/store/overlaySlice';
import { getShownOverlay } from './getShownOverlay';

const spinner = showLoadingOverlay(true);
const spinnerOff = showLoadingOverlay(false);
const message = openMessageOverlay({ title: 'Sorry' });
const picker = openPickerOverlay({ options: {} });
const calendar = openCalendarOverlay({ markedDates: [] });

// `active` comes first in the order of kinds, so the first case holds only if opening a message
// also ends the spinner.
test.each([
  ['a message in place of the spinner', [spinner, message], 'message'],
  ['the spinner in place of a message', [message, spinner], 'active'],
  ['the calendar again after the spinner', [calendar, spinner, spinnerOff], 'calendar'],
  ['a message over a picker', [picker, message], 'message'],
  ['nothing once that is closed', [picker, message, closeOverlay()], undefined],
  ["nothing for a form's own time picker", [openDatePickerOverlay()], undefined],
  ['nothing for a message without text', [openMessageOverlay({ title: '', type: 'error' })], undefined],
  ['a message as the server sent it', [openMessageOverlay({ body: { message: 'No' } as never })], 'message'],
])('shows %s', (_, actions, shown) => {
  // An action of an unknown type gives the reducer's initial state, on which the actions are then
  // applied from left to right.
  expect(getShownOverlay(actions.reduce(overlayReducer, overlayReducer(undefined, { type: '' })))).toBe(shown);
});

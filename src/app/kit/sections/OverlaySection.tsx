/*
 * Opens the app's overlays, alone and on top of one another, by dispatching actions of the overlay
 * slice. Nothing is drawn here apart from buttons, one sheet and a line with the last result.
 * Overlays that return a choice are given `keep`, which writes whatever they pass into that line.
 * The combined cases reuse the simple openers, and the order of their calls is what makes each
 * case.
 */
import { BottomSheetView } from '@gorhom/bottom-sheet';
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import {
  openCalendarOverlay,
  openMessageOverlay,
  openPickerOverlay,
  openRangeInputOverlay,
  openTextInputOverlay,
  showLoadingOverlay,
} from '@/store/overlaySlice';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * Milliseconds between showing the loading overlay and taking it away.
 */
const VEIL_TIME = 1500;
const sorts = ['error', 'info', 'confirm', 'renew', 'delete', 'heart', 'block', 'verified', 'wifi'];

export default function OverlaySection() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const sheet = useRef<KBottomSheetHandle>(null);
  const [result, setResult] = useState('');
  // Accepts any number of arguments, so one callback fits overlays that report one value or
  // several. The line shows them as a JSON array: `keep('pressed')` gives ["pressed"], and an
  // undefined argument appears as null.
  const keep = (...values: unknown[]) => setResult(JSON.stringify(values));

  // Maps a translated label to its number of days, such as '14 days' to 14, which is the value
  // `openPicker` preselects. The number is part of the label, so the keys stay distinct in any
  // language.
  const durations = Object.fromEntries([7, 14, 30].map((days) => [`${days} ${t('days')}`, days]));
  // Days of the current month; 28 is the highest, so each date exists even in February. `isPast`
  // follows the position and not today's date: the 3rd and the 7th are past, the other three are
  // not.
  const markedDates = [3, 7, 14, 21, 28].map((day, i) => ({
    date: dayjs().date(day).format('YYYY-MM-DD'),
    isPast: i < 2,
  }));

  // The timer is not tied to the component, so the overlay is also taken away when the section has
  // been left in the meantime.
  const openSpinner = () => {
    dispatch(showLoadingOverlay(true));
    setTimeout(() => dispatch(showLoadingOverlay(false)), VEIL_TIME);
  };
  const openCalendar = () => dispatch(openCalendarOverlay({ markedDates }));
  const openPicker = () =>
    dispatch(openPickerOverlay({ title: t('duration'), options: durations, selectedValue: 14, selectFct: keep }));

  const openError = () => dispatch(openMessageOverlay({ title: t('server_error'), type: 'error' }));

  // Each key is both the button's title and its React key, so titles must be unique; the buttons
  // appear in the order written here. In the grouped picker the ids run on across the groups, `i +
  // 1` giving 1 and 2 and `i + 3` giving 3 and 4, because `icons` is looked up by one set of ids.
  // 'None' has id 4 and no icon.
  const actions: Record<string, () => void> = {
    Spinner: openSpinner,
    'Message in place of the spinner': () => {
      // This path never dispatches `showLoadingOverlay(false)`. The message arrives half a second
      // later, while the spinner has not been switched off from here.
      dispatch(showLoadingOverlay(true));
      setTimeout(openError, 500);
    },
    'Title and body': () =>
      dispatch(openMessageOverlay({ title: t('activate_your_ad'), body: t('access_restricted') })),
    'Long message': () =>
      dispatch(openMessageOverlay({ body: Array(12).fill(t('access_restricted')).join('\n\n'), type: 'info' })),
    'Message with buttons': () =>
      dispatch(
        openMessageOverlay({
          title: t('activate_your_ad'),
          type: 'delete',
          buttons: [
            { text: t('cancel'), style: 'cancel' },
            { text: t('add_funds_and_continue'), style: 'destructive', onPress: () => keep('pressed') },
          ],
        }),
      ),
    'Message with a cross': () =>
      dispatch(openMessageOverlay({ body: t('account_verify_info'), type: 'verified', showCloseButton: false })),
    Picker: openPicker,
    'Picker of two, with colours': () =>
      dispatch(
        openPickerOverlay({
          title: t('ad_type'),
          groupedOptions: [
            { title: 'A', data: ['Red', 'Green'].map((title, i) => ({ id: i + 1, title })) },
            { title: 'B', data: ['Blue', 'None'].map((title, i) => ({ id: i + 3, title })) },
          ],
          icons: { 1: '#f00', 2: '#0c0', 3: '#00f' },
          multiSelect: 2,
          selectFct: keep,
        }),
      ),
    'Message over a picker': () => {
      // Both dispatches run within one press, the picker first, so the message is requested while
      // the picker is already open.
      openPicker();
      openError();
    },
    Calendar: openCalendar,
    'Spinner over a calendar': () => {
      // The calendar has to come first for the spinner to be the later of the two. Only the
      // spinner ends by itself, after `VEIL_TIME`.
      openCalendar();
      openSpinner();
    },
    'Range input': () =>
      dispatch(
        openRangeInputOverlay({
          title: t('price'),
          value1: '',
          value2: '',
          units: { data: { '֏': 0, $: 1, '₽': 2 }, value: 0 },
          selectFct: keep,
        }),
      ),
    'Text input': () =>
      dispatch(openTextInputOverlay({ textInput: { title: t('ad_price'), value: 'Ani', selectFct: keep } })),
  };

  return (
    <View style={{ gap: 8 }}>
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Result: {result}
      </KText>
      {Object.entries(actions).map(([title, onPress]) => (
        <KButton key={title} type="secondary" size="small" title={title} onPress={onPress} />
      ))}
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {sorts.map((type) => (
          <KButton
            key={type}
            type="tertiary"
            size="small"
            title={type}
            onPress={() => dispatch(openMessageOverlay({ body: t('account_verify_info'), type }))}
          />
        ))}
      </View>
      <KButton type="secondary" size="small" title="Message over a sheet" onPress={() => sheet.current?.present()} />
      <KBottomSheet ref={sheet} name="overlaySection">
        <BottomSheetView style={{ padding: 20, paddingBottom: 300 }}>
          <KButton type="primary" title="Open the message" onPress={openError} />
        </BottomSheetView>
      </KBottomSheet>
    </View>
  );
}

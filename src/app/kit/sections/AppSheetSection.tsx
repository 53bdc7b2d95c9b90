/*
 * Offers one button for each example of a shared sheet and opens the sheet through its global ref.
 * The callbacks given to the sheets all end in `keep`, which adds the answer to the text on top.
 * The sheets themselves are not drawn here: they have to be mounted elsewhere, or a press does
 * nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import {
  actionConfirmationBottomSheetRef,
  featureAnnouncementBottomSheetRef,
  identityVerificationBottomSheetRef,
  kActionSheetRef,
  optionsBottomSheetRef,
  type OptionsSheetConfig,
  timePickerBottomSheetRef,
} from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** The sheets that the whole app shares; the text on top lists their answers. */
export default function AppSheetSection() {
  const { colors } = useAppTheme();
  const [answers, setAnswers] = useState<string[]>([]);
  // The updater form adds to the latest list, so a sheet that still holds an older `keep` loses no
  // answers. Answers are shown as JSON, which sets the text "1" apart from the number 1.
  const keep = (answer: unknown) => setAnswers((known) => [...known, JSON.stringify(answer)]);

  // Opens the options sheet with `keep` as its `onSave`. In `options`, each title points to its
  // value. Titles that are whole numbers come first and ascending in a JavaScript object, however
  // they are written: in "One choice", 2018 and 2019 precede the other titles when the keys are
  // listed.
  const choose = (config: Omit<OptionsSheetConfig, 'onSave'>) =>
    optionsBottomSheetRef.current?.open({ ...config, onSave: keep });
  // Shared by the examples with several choices and with an instant one, which differ only in
  // their settings.
  const letters = { 'Option A': 'a', 'Option B': 'b', 'Option C': 'c' };

  // The keys become the button titles, and their order here is the order on the screen.
  const actions: Record<string, () => void> = {
    Confirmation: () =>
      actionConfirmationBottomSheetRef.current?.open({
        title: 'Delete the ad?',
        description: 'It can’t be brought back.',
        buttonText: 'Delete',
        buttonType: 'error',
        // Both ways out leave an answer, so the text shows which callback ran.
        onConfirm: () => keep('confirmed'),
        onCancel: () => keep('cancelled'),
      }),
    // `keep` is passed as it is, so the first argument of `onSelect` is what gets listed.
    Actions: () =>
      kActionSheetRef.current?.open({
        title: 'What to do with it?',
        options: [{ title: 'Share' }, { title: 'Report', type: 'error' }],
        onSelect: keep,
      }),
    'One choice': () =>
      choose({
        title: 'Colour',
        options: { '!Usual': 0, Red: 1, Blue: 2, '2019': 3, '2018': 4 },
        icons: { 1: '#D9363E', 2: '#2F6FDE' },
        selectedValue: '2',
      }),
    'Two choices': () =>
      choose({ title: 'Letters', options: letters, multiSelect: 2, selectedValue: [], showReset: true }),
    'Choice at a tap': () => choose({ title: 'Letter', options: letters, selectedValue: 'a', instantApply: true }),
    'Long choice': () =>
      choose({
        title: 'Year',
        options: Object.fromEntries(Array.from({ length: 120 }, (_, i) => [`Year ${2026 - i}`, i])),
      }),
    Time: () =>
      timePickerBottomSheetRef.current?.open({
        title: 'Opens at',
        time: new Date(2026, 0, 5, 9, 10),
        // Cuts the local time down to hours and minutes: saving the preset time unchanged lists
        // "09:10".
        onSave: (time) => keep(time.toTimeString().slice(0, 5)),
      }),
    // Continuing lists a fixed word, while `onLearnMore` lists whatever the sheet passes to it.
    Identity: () =>
      identityVerificationBottomSheetRef.current?.open({ onContinue: () => keep('continued'), onLearnMore: keep }),
    // The description and the second benefit contain bold markup, to show how the sheet draws it.
    Announcement: () =>
      featureAnnouncementBottomSheetRef.current?.open({
        title: 'Ads that renew themselves',
        description: 'Your ad rises to the top <b>again and again</b>.',
        benefits: ['More people see it', 'You choose <b>how often</b>'],
        outroText: 'You can stop it at any time.',
        buttonText: 'Go to my ads',
        // The same word as for the identity sheet, so the list alone doesn't tell the two apart.
        onContinue: () => keep('continued'),
      }),
  };

  return (
    <View style={{ gap: 12 }}>
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Answers: {answers.join(' ') || 'none'}
      </KText>
      {Object.entries(actions).map(([title, onPress]) => (
        <KButton key={title} type="secondary" title={title} onPress={onPress} />
      ))}
    </View>
  );
}

/*
 * Keeps a draft of the choice while the dialog is open and hands it over only on confirmation.
 * `getPickerRows` turns plain or grouped options into one flat list, `isChosen` tells which rows
 * to mark, and `choose` works out the next draft after a tap. Cancelling calls `cancelFct` without
 * the draft, so the caller's value stays as it was.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList, StyleSheet, View } from 'react-native';
import { layoutAnimate } from '@/common/layoutAnimate';
import type { OverlayPicker } from '@/store/overlaySlice';
import { CAction } from '@/ui/buttons/CAction';
import { OptionIcon } from '@/ui/rows/OptionIcon';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { cardShadow } from './cardShadow';
import { DialogButtons } from './DialogButtons';
import { PickerMark } from './PickerMark';
import { choose, getPickerRows, isChosen, type PickerChoice, type PickerRow } from './pickerChoice';

/**
 * `selectFct` is declared anew so that it takes a `PickerChoice`, the type of the draft.
 */
type PickerOverlayProps = Omit<OverlayPicker, 'selectFct'> & {
  selectFct: (choice: PickerChoice) => void;
  cancelFct: () => void;
};

/** Lets people choose one or several options. `selectFct` is only called when they press the "Select" button. */
export function PickerOverlay({
  title,
  selectedValue,
  multiSelect,
  allowDeselect,
  icons,
  options,
  groupedOptions,
  selectFct,
  cancelFct,
}: PickerOverlayProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { width, height } = useFrameSize();
  // `selectedValue` is only the starting point. If that prop changes while the dialog is mounted,
  // the draft does not follow.
  const [choice, setChoice] = useState(selectedValue);

  // Runs once on mount and again after each change of the draft.
  useEffect(() => layoutAnimate(), [choice]);

  // Rows come in three kinds: titles and headings are plain text, and the rest can be pressed. A
  // row without a value is treated as having an empty one.
  const renderRow = ({ label, value = '', kind }: PickerRow) => {
    const isMarked = isChosen(choice, value);
    const color = isMarked ? 'action' : 'text';

    if (kind === 'title') {
      return (
        <TextWrapper color="veryLight" style={styles.sectionTitle}>
          {label}
        </TextWrapper>
      );
    }
    // Unlike a title, a heading takes the action colour when its own value is chosen.
    if (kind === 'heading') {
      return (
        <TextWrapper color={color} style={styles.heading}>
          {label}
        </TextWrapper>
      );
    }
    // The role tells screen readers whether several options can be checked. A tap only replaces
    // the draft; `choose` applies the rules for many choices and for deselecting.
    return (
      <CAction
        accessibilityRole={multiSelect ? 'checkbox' : 'radio'}
        aria-checked={isMarked}
        onPress={() => setChoice(choose(choice, value, { multiSelect, allowDeselect }))}
        style={styles.row}
      >
        <PickerMark isMany={!!multiSelect} isMarked={isMarked} />
        {icons && <OptionIcon icon={icons[value]} />}
        <TextWrapper color={color} style={styles.label}>
          {label}
        </TextWrapper>
      </CAction>
    );
  };

  // The rows may take the frame's height less 300, so 500 of 800, which leaves room for the title
  // and the buttons. `extraData` makes the list redraw its rows when the draft changes. "Select"
  // is disabled only while the draft is `undefined`; a `null` draft could still be confirmed.
  return (
    <View role="dialog" style={[styles.card, { width: width - 60, backgroundColor: colors.bgPrimary }]}>
      {!!title && (
        <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
          {title}
        </TextWrapper>
      )}
      <FlatList
        data={getPickerRows({ options, groupedOptions })}
        keyExtractor={({ label, value }) => `${label} ${value}`}
        renderItem={({ item }) => renderRow(item)}
        extraData={choice}
        alwaysBounceVertical={false}
        style={[styles.rows, { maxHeight: height - 300 }]}
      />
      <DialogButtons
        cancel={{ label: t('cancel'), color: colors.text200, onPress: cancelFct }}
        confirm={{ label: t('select'), isDisabled: choice === undefined, onPress: () => selectFct(choice) }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, paddingHorizontal: 14, paddingTop: 24, paddingBottom: 10, ...cardShadow },
  title: { fontSize: 18, fontWeight: '800', marginLeft: 14, marginBottom: 8 },
  rows: { flexGrow: 0 },
  sectionTitle: { fontSize: 14, fontWeight: '500', paddingHorizontal: 16, paddingTop: 8 },
  heading: { fontSize: 18, fontWeight: '800', paddingHorizontal: 16, paddingTop: 16, paddingBottom: 6 },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 12 },
  label: { flex: 1, fontSize: 17 },
});

/*
 * Draws a form from the server's description: an info text, the sections with their rows, and a
 * button that submits. The values live in `useFormState`; a row takes its value from there by name
 * and reports changes under that name, so the next render shows what the state holds. Errors come
 * from the caller instead and are matched to the rows by name as well.
 */
import { StyleSheet, View, type TextInputProps } from 'react-native';
import { FormRowType, type FormRow } from '@/api/endpoints/FormSchema';
import { type FormErrors, hasError } from '@/api/readErrors';
import { FormButton } from '@/ui/buttons/FormButton';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { VerticalOptionRow } from '@/ui/rows/VerticalOptionRow';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { toStringValue } from './formValues';
import { AssetFieldRow } from './pictures/AssetFieldRow';
import { DayMonthYearFieldRow } from './rows/DayMonthYearFieldRow';
import { DropdownFieldRow } from './rows/DropdownFieldRow';
import type { FormRowProps } from './rows/FormRowProps';
import { HoursRow } from './rows/HoursRow';
import { SwitchFieldRow } from './rows/SwitchFieldRow';
import { TextAreaRow } from './rows/TextAreaRow';
import { TextRow } from './rows/TextRow';
import { useOpenAddress } from './rows/useOpenAddress';
import { type FormProps, useFormState } from './useFormState';

type FormComponentProps = FormProps & {
  errors?: FormErrors;
  textAreaMaxHeight?: number;
  /** False lets a longer text grow instead of scrolling in its field. */
  textAreaScrollEnabled?: boolean;
};

/**
 * The older look of a form that the server describes, for business information, employers and resumes. It trims texts,
 * and doesn't draw rows of the types switch, logo, cover and document.
 */
export function FormComponent({ errors, textAreaMaxHeight, textAreaScrollEnabled, ...props }: FormComponentProps) {
  const { data, buttonLabel, buttonPress, useLegacyApiForMap } = props;
  // Gets the props without `errors` and the two text area settings, which matter only for drawing.
  // The hook has to run before the return for missing data, so that the order of hooks stays the
  // same once the data arrives.
  const form = useFormState(props, { isOlder: true });
  const { sections, formValues, setFormValues } = form;

  if (!data) return null;

  // A type without a case falls through the switch and gives undefined, which leaves the row's
  // wrapper empty.
  const drawRow = (row: FormRow, lastRow: boolean) => {
    const value = formValues[row.name];
    const onChange = (next: unknown) => setFormValues(row.name, next);
    const common = { row, value, onChange, error: hasError(errors, row.name), lastRow };
    // The same values for the text rows, which call their callback `onChangeText`.
    const text = { row, value, onChangeText: onChange, error: common.error, lastRow };

    switch (row.type) {
      case FormRowType.Dropdown:
        return <DropdownFieldRow {...common} />;
      case FormRowType.Checkbox:
        return <SwitchFieldRow {...common} />;
      case FormRowType.Text:
        return <TextRow {...text} {...form.getReturnKeyProps(row)} />;
      case FormRowType.Email:
        return (
          <TextRow {...text} {...form.getReturnKeyProps(row)} keyboardType="email-address" autoCapitalize="none" />
        );
      case FormRowType.Password:
        // The field hides its text, so nobody would notice if the keyboard had made the first
        // letter a capital.
        return <TextRow {...text} {...form.getReturnKeyProps(row)} secureTextEntry autoCapitalize="none" />;
      case FormRowType.Textarea:
        // `scrollEnabled` is handed on only if the caller has set it. The comparison with
        // undefined matters, since a plain truth check would swallow the false that lets the field
        // grow.
        return (
          <TextAreaRow
            {...text}
            keyboardType={(row.keyboard || 'default') as TextInputProps['keyboardType']}
            maxHeight={textAreaMaxHeight}
            {...(textAreaScrollEnabled !== undefined && { scrollEnabled: textAreaScrollEnabled })}
          />
        );
      case FormRowType.Address:
        return <AddressRow {...common} useLegacyApiForMap={useLegacyApiForMap} />;
      case FormRowType.Asset:
        // No `onChange` here: a picture is chosen through the form state, which is also asked by
        // name whether this row is being picked for.
        return (
          <AssetFieldRow
            row={row}
            value={value}
            lastRow={lastRow}
            imageCacheKey={form.imageCacheKey}
            isPicking={form.isPicking(row.name)}
            onOpenMediaPicker={form.choosePicture}
          />
        );
      case FormRowType.DaysOfTheWeek:
        // Gets all values and the setter itself, as `onChange` is bound to the row's own name.
        return <HoursRow row={row} formValues={formValues} onChange={setFormValues} />;
      case FormRowType.DayMonthYear:
        return <DayMonthYearFieldRow {...common} />;
    }
  };

  // `!!` turns an empty info or label into false, because React Native can't draw a bare string
  // outside a text component. `buttonPress` only decides here whether the button shows; a press
  // goes to `form.submit`. Row keys include the index, so two rows of one name don't collide.
  return (
    <View style={styles.form}>
      {!!data.info && (
        <TextWrapper color="light" style={styles.info}>
          {data.info}
        </TextWrapper>
      )}
      {sections.map(({ key, title, description, rows }) => (
        <SectionBlock key={key} title={title} description={description}>
          {rows.map((row, index) => (
            <View key={`${row.name}-${index}`}>{drawRow(row, index === rows.length - 1)}</View>
          ))}
        </SectionBlock>
      ))}
      {!!buttonLabel && buttonPress && (
        <View style={styles.button}>
          <FormButton label={buttonLabel} onPress={form.submit} />
        </View>
      )}
    </View>
  );
}

/**
 * A component of its own because `useOpenAddress` is a hook: called in `drawRow`, it would run
 * once per address row, and the order of hooks would break when the rows change. The address isn't
 * typed here; a press opens the choice, which receives `onChange` for the result.
 */
function AddressRow({
  row,
  value,
  onChange,
  lastRow,
  useLegacyApiForMap,
}: FormRowProps & { useLegacyApiForMap?: boolean }) {
  const street = toStringValue(value);
  const open = useOpenAddress(row, street, onChange, useLegacyApiForMap);
  return <VerticalOptionRow label={row.label ?? ''} textValue={street} showArrow lastRow={lastRow} onPress={open} />;
}

const styles = StyleSheet.create({
  form: { paddingBottom: 36 },
  info: { fontSize: 14, textAlign: 'center', marginTop: 16, marginHorizontal: 22 },
  button: { marginTop: 30, marginHorizontal: 12 },
});

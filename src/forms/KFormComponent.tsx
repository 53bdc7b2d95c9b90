/*
 * Turns a form described by data into fields on the screen. `useFormState` supplies the sections,
 * the current values and the submit function; each row is then drawn by the component for its
 * type, which gets its value by the row's name and reports edits back through `setFormValues`.
 * Pictures take a second path: a press goes to `changePicture`, which is built from the form's own
 * choose and delete functions. A row may be followed by a checkbox that copies another row's
 * value, and attachments and the submit button come after the sections.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { FormRowType, type FormRow } from '@/api/endpoints/FormSchema';
import { type FormErrors, hasError, readErrors } from '@/api/readErrors';
import { FormButton } from '@/ui/buttons/FormButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { type AttachmentProps, AttachmentSection } from './AttachmentSection';
import { FormSectionBlock, type SectionLook } from './FormSectionBlock';
import { AssetFieldRow } from './pictures/AssetFieldRow';
import { CoverPhotoFieldRow } from './pictures/CoverPhotoFieldRow';
import { DocumentFieldRow } from './pictures/DocumentFieldRow';
import { LogoFieldRow } from './pictures/LogoFieldRow';
import { useChangePicture } from './pictures/useChangePicture';
import { AddressFieldRow } from './rows/AddressFieldRow';
import { DayMonthYearFieldRow } from './rows/DayMonthYearFieldRow';
import { DaysOfWeekFieldRow } from './rows/DaysOfWeekFieldRow';
import { DropdownFieldRow } from './rows/DropdownFieldRow';
import { LinkedFieldCheckbox } from './rows/LinkedFieldCheckbox';
import { PasswordFieldRow } from './rows/PasswordFieldRow';
import { SwitchFieldRow } from './rows/SwitchFieldRow';
import { TextareaFieldRow } from './rows/TextareaFieldRow';
import { TextFieldRow } from './rows/TextFieldRow';
import { type FormProps, useFormState } from './useFormState';

/** A checkbox under a row that copies another row's value into it. */
type FieldLink = { sourceField: string; checkboxLabel?: string };

type KFormComponentProps = FormProps &
  AttachmentProps &
  SectionLook & {
    errors?: FormErrors;
    /**
     * Handed to text, email, password and textarea rows only.
     */
    onFieldFocus?: () => void;
    textAreaMaxHeight?: number;
    /**
     * When on, the picture's current value goes to `changePicture` along with the row's name; when
     * off, `undefined` goes instead.
     */
    isImageRemovalEnabled?: boolean;
    showInfo?: boolean;
    /** Lists the errors of the form under each section. */
    showSectionErrors?: boolean;
    /** By the name of the row that takes the value. */
    fieldLinks?: Record<string, FieldLink>;
    /**
     * Reaches the rows drawn from `common` and the asset rows. Logos, covers, documents and
     * opening hours don't receive it.
     */
    rowStyle?: StyleProp<ViewStyle>;
    submitButtonContainerStyle?: StyleProp<ViewStyle>;
    containerStyle?: StyleProp<ViewStyle>;
    formWrapperStyle?: StyleProp<ViewStyle>;
    infoViewStyle?: StyleProp<ViewStyle>;
  };

/** Draws and fills any form that the server describes. */
export function KFormComponent({
  errors,
  onFieldFocus,
  textAreaMaxHeight,
  isImageRemovalEnabled,
  showInfo = true,
  showSectionErrors,
  fieldLinks,
  rowStyle,
  submitButtonContainerStyle,
  containerStyle,
  formWrapperStyle,
  infoViewStyle,
  ...props
}: KFormComponentProps) {
  const { colors } = useAppTheme();
  // `buttonPress` is only tested here, to decide whether the button is drawn. The press itself
  // runs `submit` from `useFormState`, which receives the same props.
  const { data, buttonLabel, buttonPress, useLegacyApiForMap } = props;
  const form = useFormState(props);
  const { sections, formValues, setFormValues, imageCacheKey, submit } = form;
  const changePicture = useChangePicture(form.choosePicture, form.deletePicture);
  // Joins title and body with a dash and drops an empty part: "Name" and "is required" give "Name
  // - is required", while a body alone stays "is required" without a stray dash. Without
  // `showSectionErrors` the list is empty, so no section gets a red border, though single rows can
  // still be marked through `hasError`.
  const errorLines = showSectionErrors
    ? readErrors(errors).map(({ title, body }) => [title, body].filter(Boolean).join(' - '))
    : [];

  // Stands below the hooks because React needs the same hooks in the same order on each render;
  // returning earlier would break that once the data arrives. Until there is a section order,
  // nothing is drawn, neither the info text nor the button.
  if (!Array.isArray(data?._sectionOrder)) return null;

  // Builds the props that rows share, from the smallest set up, then picks the component by type.
  // All closures here are tied to `row.name`, so two rows with the same name share one value.
  const drawRow = (row: FormRow, lastRow: boolean) => {
    const value = formValues[row.name];
    const onChange = (next: unknown) => setFormValues(row.name, next);
    const common = { row, value, onChange, error: hasError(errors, row.name), lastRow, rowStyle };
    // Adds the return key's behavior, which only the single-line fields get. A textarea takes
    // `common` and the focus callback instead.
    const text = { ...common, ...form.getReturnKeyProps(row), onFocus: onFieldFocus };
    const picture = {
      row,
      value,
      imageCacheKey,
      isPicking: form.isPicking(row.name),
      // Ignores the name that the picture rows pass when calling it, as the row is already known
      // here.
      onOpenMediaPicker: () => changePicture(row.name, isImageRemovalEnabled ? value : undefined),
    };

    // A type without a case draws nothing, but its wrapper and a possible link checkbox remain. A
    // new row type therefore needs a case here.
    switch (row.type) {
      case FormRowType.Text:
      case FormRowType.Email:
        return <TextFieldRow {...text} />;
      case FormRowType.Password:
        return <PasswordFieldRow {...text} />;
      case FormRowType.Textarea:
        return <TextareaFieldRow {...common} maxHeight={textAreaMaxHeight} onFocus={onFieldFocus} />;
      case FormRowType.Checkbox:
      case FormRowType.Switch:
        return <SwitchFieldRow {...common} />;
      case FormRowType.Dropdown:
        return <DropdownFieldRow {...common} />;
      case FormRowType.Address:
        return <AddressFieldRow {...common} useLegacyApiForMap={useLegacyApiForMap} />;
      case FormRowType.Asset:
        return <AssetFieldRow {...picture} lastRow={lastRow} rowStyle={rowStyle} />;
      case FormRowType.AssetLogo:
        return <LogoFieldRow {...picture} />;
      case FormRowType.AssetCover:
        return <CoverPhotoFieldRow {...picture} />;
      case FormRowType.Document:
        // Documents need `onChange` besides the picker, as their delete button empties the value
        // directly.
        return <DocumentFieldRow {...picture} onChange={onChange} lastRow={lastRow} />;
      case FormRowType.DaysOfTheWeek:
        // Opening hours are spread over three keys for each day, so this row gets all values and
        // the unbound setter instead of a single value.
        return <DaysOfWeekFieldRow row={row} formValues={formValues} onChange={setFormValues} />;
      case FormRowType.DayMonthYear:
        return <DayMonthYearFieldRow {...common} />;
    }
  };

  // Draws the copy checkbox under the row that takes the value, or nothing if `fieldLinks` has no
  // entry for that row's name. Copying writes the source's value as it was at this render into the
  // target.
  const drawLink = (target: FormRow, lastRow: boolean) => {
    const link = fieldLinks?.[target.name];
    if (!link) return null;
    // Takes at most one match from each section; a section without one adds an empty array, which
    // `flatMap` drops.
    const sources = sections.flatMap(({ rows }) => rows.find(({ name }) => name === link.sourceField) ?? []);
    // The first match with a label wins, and the bare row name is the fallback. A source labeled
    // "Billing address" gives "Use same as Billing address", unless the link brings its own
    // `checkboxLabel`.
    const sourceLabel = sources.find(({ label }) => label)?.label ?? link.sourceField;
    return (
      <LinkedFieldCheckbox
        label={link.checkboxLabel || `Use same as ${sourceLabel}`}
        sourceValue={formValues[link.sourceField]}
        targetValue={formValues[target.name]}
        onCopy={() => setFormValues(target.name, formValues[link.sourceField])}
        lastRow={lastRow}
      />
    );
  };

  return (
    <View style={[styles.container, containerStyle]}>
      <View style={formWrapperStyle}>
        {!!data.info && showInfo && (
          <View style={[styles.info, infoViewStyle]}>
            <KText type="p-md" style={[styles.infoText, { color: colors.text200 }]}>
              {data.info}
            </KText>
          </View>
        )}
        {sections.map((section) => (
          <FormSectionBlock {...props} key={section.key} section={section} errorLines={errorLines}>
            {section.rows.map((row, index) => {
              // With three rows, only index 2 is the last. The flag starts anew in each section,
              // so each box ends with its own last row. The index is also part of the key below,
              // which keeps keys distinct when a name occurs twice in a section.
              const lastRow = index === section.rows.length - 1;
              return (
                <View key={`${row.name}-${index}`}>
                  {drawRow(row, lastRow)}
                  {drawLink(row, lastRow)}
                </View>
              );
            })}
          </FormSectionBlock>
        ))}
        <AttachmentSection {...props} />
      </View>
      {!!buttonLabel && buttonPress && (
        <View style={[styles.button, submitButtonContainerStyle]}>
          <FormButton label={buttonLabel} onPress={submit} />
        </View>
      )}
    </View>
  );
}

/**
 * Growing with `space-between` puts the fields at the top and the button at the bottom when the
 * form is shorter than the space it has.
 */
const styles = StyleSheet.create({
  container: { flexGrow: 1, justifyContent: 'space-between' },
  info: { margin: 20 },
  infoText: { marginBottom: 10 },
  button: { marginTop: 30, marginHorizontal: 12 },
});

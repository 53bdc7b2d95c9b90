import type { StyleProp, ViewStyle } from 'react-native';
import type { FormRow } from '@/api/endpoints/FormSchema';

/** What every row of a server-described form gets. */
export type FormRowProps = {
  row: FormRow;
  /** What the form holds under the row's name. */
  value: unknown;
  onChange: (value: unknown) => void;
  /** The server has refused the row. */
  error: boolean;
  /** Nothing separates the last row of a section from what follows, unless it is wrong. */
  lastRow: boolean;
  rowStyle?: StyleProp<ViewStyle>;
};

import type { StyleProp, ViewStyle } from 'react-native';
import type { FormRow } from '@/api/endpoints/FormSchema';

/** What every row of a server-described form gets. */
export type FormRowProps = {
  row: FormRow;
  value: unknown;
  onChange: (value: unknown) => void;
  /** The server has refused the row. */
  error: boolean;
  /** The last row of a section has no line below it, unless it has an error. */
  lastRow: boolean;
  rowStyle?: StyleProp<ViewStyle>;
};

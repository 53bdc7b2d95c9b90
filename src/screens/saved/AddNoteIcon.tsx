import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import AddNote from './add_note.svg';

/** Always in the theme's colour; ignores the `color` that the button passes. */
export const AddNoteIcon = (props: SvgProps) => (
  <AddNote {...props} color={useAppTheme().dark ? '#FFFFFF' : '#131315'} />
);

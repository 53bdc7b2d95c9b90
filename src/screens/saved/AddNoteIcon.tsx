import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import AddNote from './add_note.svg';

/** Its colour is the theme's, whatever the button behind a row would give it. */
export const AddNoteIcon = (props: SvgProps) => (
  <AddNote {...props} color={useAppTheme().dark ? '#FFFFFF' : '#131315'} />
);

/*
 * Draws the note icon, passing `stroke` on as `color`; callers can override its size.
 */
import type { SvgProps } from 'react-native-svg';
import Note from './note.svg';

export const NoteIcon = ({ stroke, ...props }: SvgProps) => <Note width={14} height={16} color={stroke} {...props} />;

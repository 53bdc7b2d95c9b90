/*
 * Draws a note, with the caller's `stroke` passed on as `color`.
 */
import type { SvgProps } from 'react-native-svg';
import Note from './icons/note.svg';

export const NoteIcon = ({ stroke, ...props }: SvgProps) => <Note width={14} height={16} color={stroke} {...props} />;

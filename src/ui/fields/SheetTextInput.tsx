import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { ComponentType, Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

/** A text input for sheets: only for this one do they move up when the keyboard opens. */
export const SheetTextInput = BottomSheetTextInput as ComponentType<TextInputProps & { ref?: Ref<TextInput> }>;

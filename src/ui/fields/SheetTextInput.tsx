import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { ComponentType, Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

/** A text input for sheets, which move up for the keyboard only when such a one has the focus. */
export const SheetTextInput = BottomSheetTextInput as ComponentType<TextInputProps & { ref?: Ref<TextInput> }>;

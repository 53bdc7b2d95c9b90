/** A text input for sheets, which move up for the keyboard only when such a one has the focus. */
export { BottomSheetTextInput as SheetTextInput } from '@gorhom/bottom-sheet';

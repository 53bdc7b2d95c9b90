import type { RefObject } from 'react';
import type { TextInputProps } from 'react-native';

/** Where the keyboard's return key leads from a field of one line. Without either it only closes the keyboard. */
export type ReturnKeyTarget = {
  /** The field that follows. */
  next?: RefObject<{ focus: () => void } | null>;
  /** Sends the form: for its last field, if all others but a currency are typed in, too, and nothing is bought. */
  onSend?: () => void;
};

export function getReturnKey({ next, onSend }: ReturnKeyTarget): TextInputProps {
  if (next) return { returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: () => next.current?.focus() };
  return { returnKeyType: 'done', onSubmitEditing: onSend && (() => onSend()) };
}

import type { RefObject } from 'react';
import type { TextInputProps } from 'react-native';

/** What the keyboard's return key does in a single-line field; by default it only closes the keyboard. */
export type ReturnKeyTarget = {
  /** The next field, which gets the focus. */
  next?: RefObject<{ focus: () => void } | null>;
  /**
   * Sends the form. Pass it only to the last field, if all other fields are text fields (or a currency) and sending
   * buys nothing.
   */
  onSend?: () => void;
};

export function getReturnKey({ next, onSend }: ReturnKeyTarget): TextInputProps {
  if (next) return { returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: () => next.current?.focus() };
  return { returnKeyType: 'done', onSubmitEditing: onSend && (() => onSend()) };
}

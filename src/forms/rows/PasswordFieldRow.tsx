/*
 * Hides what is typed and turns off automatic capitals; the line's style comes last, so it wins
 * over `rowStyle`.
 */
import { type InputRowProps, PlainInput } from './PlainInput';
import { useRowLine } from './useRowLine';

export const PasswordFieldRow = ({ error, lastRow, rowStyle, ...input }: InputRowProps) => (
  <PlainInput
    {...input}
    error={error}
    secureTextEntry
    autoCapitalize="none"
    style={[{ fontFamily: 'Kelvo-Medium' }, rowStyle, useRowLine({ error, lastRow })]}
  />
);

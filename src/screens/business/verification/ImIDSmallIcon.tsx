import type { SvgProps } from 'react-native-svg';
import Logo from './imid_small.svg';

/** The identity service's name, for a place inside a line of text. */
export const ImIDSmallIcon = ({ textColor = '#fff', ...props }: SvgProps & { textColor?: string }) => (
  <Logo color={textColor} {...props} />
);

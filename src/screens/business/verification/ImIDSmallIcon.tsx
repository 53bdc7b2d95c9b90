import type { SvgProps } from 'react-native-svg';
import Logo from './imid_small.svg';

/** The identity service's logo, to stand within a line of text. */
export const ImIDSmallIcon = ({ textColor = '#fff', ...props }: SvgProps & { textColor?: string }) => (
  <Logo color={textColor} {...props} />
);

/*
 * Shows a pressable text that is only as wide as its content. `style` comes last, so a caller can
 * override the alignment, as the resume's empty sections do.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper } from '@/ui/text/TextWrapper';

type ActionLinkProps = { title: string; onPress: () => void; style?: StyleProp<ViewStyle> };

export const ActionLink = ({ title, onPress, style }: ActionLinkProps) => (
  <CAction onPress={onPress} hitSlop={8} style={[{ alignSelf: 'flex-start' }, style]}>
    <TextWrapper color="action" style={{ fontSize: 16 }}>
      {title}
    </TextWrapper>
  </CAction>
);

import { View } from 'react-native';
import { InfoMessageView } from './InfoMessageView';
import { NavBarBaseView } from './NavBarBaseView';
import { PageCloseButton } from './header/PageCloseButton';

type SentPageProps = {
  message: string;
  icon?: 'success' | 'failure';
  /** Has to go back itself. */
  onClose?: () => void;
};

/** Replaces a form that was sent: the server's message and a cross. */
export const SentPage = ({ message, icon = 'success', onClose }: SentPageProps) => (
  <NavBarBaseView
    showNavbarHeader={false}
    centerComponent={<View />}
    leftComponent={<View />}
    rightComponent={<PageCloseButton onPress={onClose} />}
  >
    <InfoMessageView icon={icon} message={message} />
  </NavBarBaseView>
);

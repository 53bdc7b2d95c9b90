import { View } from 'react-native';
import { InfoMessageView } from './InfoMessageView';
import { NavBarBaseView } from './NavBarBaseView';
import { PageCloseButton } from './PageCloseButton';

/** In place of a form that was sent: the server's words and a cross. */
export const SentPage = ({ message }: { message: string }) => (
  <NavBarBaseView
    showNavbarHeader={false}
    centerComponent={<View />}
    leftComponent={<View />}
    rightComponent={<PageCloseButton />}
  >
    <InfoMessageView icon="success" message={message} />
  </NavBarBaseView>
);

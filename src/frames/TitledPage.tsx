import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { NavBarBaseView, type NavBarBaseViewProps } from './NavBarBaseView';
import { PageCloseButton } from './header/PageCloseButton';
import { useNavBar } from './useNavBar';

export type TitledPageProps = Omit<NavBarBaseViewProps, 'leftComponent'> & {
  /** An arrow at the left, or a cross at the right. */
  back?: 'arrow' | 'close';
};

/**
 * A page with its route's title and a way back. On the first screen of a stack that opened above others, this closes
 * the stack.
 */
export function TitledPage({
  back,
  showBack,
  title,
  showNavbarHeader = true,
  rightComponent,
  ...props
}: TitledPageProps) {
  const { title: routeTitle } = useNavBar();
  const stackAround = useNavigation().getParent()?.getState();
  const isStackOverOthers = stackAround?.type === 'stack' && stackAround.index > 0;
  const isClosed = back === 'close';

  return (
    <NavBarBaseView
      {...props}
      title={title}
      showNavbarHeader={showNavbarHeader && !!(title || routeTitle)}
      showBack={showBack || isStackOverOthers}
      leftComponent={isClosed ? <View /> : undefined}
      rightComponent={isClosed ? <PageCloseButton /> : rightComponent}
    />
  );
}

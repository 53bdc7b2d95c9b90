import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { NavBarBaseView } from './NavBarBaseView';

/** A page with its route's title and a way back, also out of a stack that opened over others. */
export function TitledPage({ children }: PropsWithChildren) {
  const stackAround = useNavigation().getParent()?.getState();
  const isStackOverOthers = stackAround?.type === 'stack' && stackAround.index > 0;

  return <NavBarBaseView showBack={isStackOverOthers}>{children}</NavBarBaseView>;
}

import type { PropsWithChildren } from 'react';
import { NavBarBaseView } from './NavBarBaseView';

/** A page with its route's title and a way back. */
export function TitledPage({ children }: PropsWithChildren) {
  return <NavBarBaseView>{children}</NavBarBaseView>;
}

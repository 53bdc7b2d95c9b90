import type { ComponentType } from 'react';
import type { ThemeColors } from '@/ui/theme/theme';

/** How a screen comes in. Swiping it back the way it came closes it, unless `swipe` says otherwise. */
export type Opening = 'side' | 'bottom' | 'right';

export type Route<Params> = {
  component: ComponentType;
  /** A translation key, or a function that makes the title from the parameters. */
  title?: string | ((params: NonNullable<Params>) => string | undefined);
  /** Tells instances of the route apart: the app goes back to an open instance with the same key. */
  key?: (params: NonNullable<Params>) => string;
  opening?: Opening | ((params: NonNullable<Params>) => Opening);
  swipe?: 'horizontal' | 'vertical' | false;
  /** The screen's background if it isn't white; shown while its code loads. */
  background?: keyof ThemeColors;
  /** People fill it in: until it was sent, neither a tap on its tab nor opening a route beneath it closes it. */
  isForm?: true;
  /** Whether the route says that the form beneath it was sent. */
  confirmsForm?: (params: NonNullable<Params>) => boolean;
  /** The route exists only while somebody is signed in. */
  signedIn?: true;
  /** The routes inside the component, if it is a navigator. */
  routes?: AnyRouteList;
};

/** The screens of one area, or of one group that several stacks share, by route name. */
export type RouteList<Routes> = { [Name in keyof Routes]: Route<Routes[Name]> };

/** Any list, for code that only passes routes on. */
export type AnyRouteList = Record<string, Route<never>>;

/** The parameters of a route that is a navigator: which of its own routes to show. */
export type InnerRoute<Routes> = {
  [Name in keyof Routes]: {
    screen: Name;
    params?: Routes[Name];
    /** False keeps the navigator's first screen beneath. */
    initial?: boolean;
  };
}[keyof Routes];

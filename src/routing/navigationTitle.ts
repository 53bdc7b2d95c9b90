import i18n from '@/i18n/i18n';
import type { TextKey } from '@/i18n/en';
import type { Titled } from './routeParams';

/** The title that the route was opened with, otherwise the translation of the given key. */
export const navigationTitle =
  (key?: TextKey) =>
  ({ navigationTitle: title }: Titled) =>
    title || (key && i18n.t(key));

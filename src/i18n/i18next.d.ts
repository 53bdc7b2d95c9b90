/* eslint-disable @typescript-eslint/no-unused-vars -- an interface is extended under its own type parameters */
import type { DefaultNamespace, Namespace } from 'i18next';
import type { TextKey } from './en';

declare module 'i18next' {
  /** Offers the known keys and takes any other text too. */
  interface TFunction<Ns extends Namespace = DefaultNamespace, KPrefix = undefined> {
    (key: TextKey | (string & {}), values?: Record<string, unknown>): string;
  }
}

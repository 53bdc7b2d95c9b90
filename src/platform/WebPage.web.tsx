import { StyleSheet } from 'react-native';
import type { WebPageProps } from './WebPage';

/** A browser lets no script into another site's page. */
export const WebPage = ({ address, title, style }: WebPageProps) => (
  <iframe
    src={address}
    title={title}
    allow="autoplay; fullscreen; picture-in-picture"
    referrerPolicy="strict-origin-when-cross-origin"
    style={{ border: 0, ...(StyleSheet.flatten(style) as object) }}
  />
);

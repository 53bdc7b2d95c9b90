import type { ReactElement } from 'react';
import { SvgXml, type SvgProps } from 'react-native-svg';
import { useRemoteDrawing } from './useRemoteDrawing';

type KSvgProps = SvgProps & {
  uri?: string | null;
  /** Shown if there is no address, or if the drawing can't be loaded. */
  fallback?: ReactElement;
};

/** A vector drawing from the server. */
export function KSvg({ uri, fallback, ...props }: KSvgProps) {
  const markup = useRemoteDrawing(uri);

  if (markup === undefined) return null;
  if (markup === null) return fallback ?? null;
  return <SvgXml {...props} xml={markup} fallback={fallback} onError={ignore} />;
}

/** For a reply that is no drawing: nothing to do, as `SvgXml` shows the fallback. */
const ignore = () => {};

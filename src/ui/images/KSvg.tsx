import type { ReactElement } from 'react';
import { SvgXml, type SvgProps } from 'react-native-svg';
import { useRemoteDrawing } from './useRemoteDrawing';

type KSvgProps = SvgProps & {
  uri?: string | null;
  /** Stands in for a drawing that has no address or can't be had. */
  fallback?: ReactElement;
};

/** A vector drawing from the server. */
export function KSvg({ uri, fallback, ...props }: KSvgProps) {
  const markup = useRemoteDrawing(uri);

  if (markup === undefined) return null;
  if (markup === null) return fallback ?? null;
  return <SvgXml {...props} xml={markup} fallback={fallback} onError={ignore} />;
}

/** What the server sent is no drawing: the fallback shows. */
const ignore = () => {};

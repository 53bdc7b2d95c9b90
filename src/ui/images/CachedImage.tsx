import { Image, type ImageProps } from 'expo-image';
import type { Ref } from 'react';
import { pictureRequest } from './pictureRequest';

export const priority = { low: 'low', normal: 'normal', high: 'high' } as const;

export const cacheControl = {
  /** A picture at this address never changes. */
  immutable: 'memory-disk',
  web: 'disk',
} as const;

export const resizeMode = { cover: 'cover', contain: 'contain', stretch: 'stretch', center: 'center' } as const;

export type ImageResizeMode = keyof typeof resizeMode;

export type CachedImageSource =
  /** A picture of the app itself. */
  | number
  | {
      uri?: string | null;
      priority?: keyof typeof priority;
      cache?: (typeof cacheControl)[keyof typeof cacheControl];
    };

export type CachedImageProps = Omit<ImageProps, 'source' | 'resizeMode' | 'contentFit' | 'priority' | 'cachePolicy'> & {
  source?: CachedImageSource | null;
  resizeMode?: ImageResizeMode;
  ref?: Ref<Image>;
};

/** A picture that stays in the device's cache. */
export function CachedImage({ source, resizeMode = 'cover', ...props }: CachedImageProps) {
  const remote = typeof source === 'object' ? source : undefined;
  // Any other value in place of an address would crash the whole screen.
  const uri = typeof remote?.uri === 'string' ? remote.uri : undefined;

  return (
    <Image
      // Lists reuse their rows: without this a row would show the former row's picture for a moment.
      recyclingKey={uri}
      // Otherwise screen readers in browsers say the file name.
      accessibilityLabel=""
      {...props}
      source={uri ? pictureRequest(uri) : typeof source === 'number' ? source : null}
      priority={remote?.priority}
      cachePolicy={remote?.cache}
      contentFit={fits[resizeMode]}
    />
  );
}

const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none' } as const;

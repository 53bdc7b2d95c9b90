import type { FormRowProps } from '../rows/FormRowProps';

export type PictureRowProps = Pick<FormRowProps, 'row' | 'value'> & {
  /** A new key loads the server's pictures again, past the cache. */
  imageCacheKey?: number;
  onOpenMediaPicker: (name: string) => void;
  /** A photo for this row is being picked or reduced. */
  isPicking?: boolean;
};

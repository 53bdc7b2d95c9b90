import type { FormRowProps } from '../rows/FormRowProps';

export type PictureRowProps = Pick<FormRowProps, 'row' | 'value'> & {
  /** Changes when the server's pictures are to be fetched anew. */
  imageCacheKey?: number;
  onOpenMediaPicker: (name: string) => void;
  /** A photo was picked, and is still being reduced. */
  isPicking?: boolean;
};

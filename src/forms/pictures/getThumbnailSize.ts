import type { FormRow } from '@/api/endpoints/FormSchema';

const MOST = 70;
/** In pixels: the width of the label and the button beside the picture. */
const ROOM_FOR_TEXTS = 180;

/** If the row gives only one side, the other one follows from the picture's proportions. */
export function getThumbnailSize(
  row: Pick<FormRow, 'width' | 'height' | 'display_width' | 'display_height'>,
  frame: number,
) {
  const ratio = (row.height || 1) / (row.width || 1);
  const height = row.display_height || 0;
  const width = row.display_width || Math.min(frame - ROOM_FOR_TEXTS, height / ratio);
  const fullHeight = row.display_width ? height || width * ratio : height;
  return { width: Math.min(width, MOST), height: Math.min(fullHeight, MOST) };
}

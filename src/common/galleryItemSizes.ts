/** Card sizes for a frame of this width. */
export function galleryItemSizes(width: number) {
  // A frame 390 wide gives 177 and so two columns; from 436 on the width stays 200, and 800 gives
  // four columns.
  const GALLERY_ITEM_IMG_WIDTH = Math.min(width / 2 - 18, 200);
  const GALLERY_ITEM_IMG_LARGE_WIDTH = Math.min(width, 450) - 20;
  return {
    GALLERY_ITEM_IMG_WIDTH,
    GALLERY_ITEM_IMG_HEIGHT: 0.88 * GALLERY_ITEM_IMG_WIDTH,
    GALLERY_ITEM_IMG_LARGE_WIDTH,
    GALLERY_ITEM_IMG_LARGE_HEIGHT: Math.min(0.75 * GALLERY_ITEM_IMG_LARGE_WIDTH, 300),
    GALLERY_ITEM_NUM_COLUMNS: Math.floor(width / GALLERY_ITEM_IMG_WIDTH),
  };
}

/** Header buttons are small drawings; the finger gets the room around them. */
export const headerButtonHitSlop = { top: 25, bottom: 25, left: 15, right: 25 };

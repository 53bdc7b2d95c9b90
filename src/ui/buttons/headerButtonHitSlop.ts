/** Header icons are small, so the area around them can be tapped, too. */
export const headerButtonHitSlop = { top: 25, bottom: 25, left: 15, right: 25 };

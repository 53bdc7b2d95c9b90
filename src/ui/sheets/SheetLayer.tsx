/** What each sheet lies in. On phones it needs nothing of its own. */
export const SheetLayer = undefined;

/*
 * Maps each section's name to a component whose code is loaded only when it is first drawn.
 * KitScreen makes one row per key, in this order, and checks the name from the launch link against
 * the keys; KitSectionScreen looks up the component by the same name. A key is therefore at once
 * label, route parameter and part of the address, and each imported module needs a default export
 * for `lazy`.
 */
import { lazy } from 'react';

/** The sections of the kit page, by the name that opens them in its address: `/kit#Buttons`. */
export const sections = {
  Text: lazy(() => import('./sections/TextSection')),
  Buttons: lazy(() => import('./sections/ButtonSection')),
  Rows: lazy(() => import('./sections/RowSection')),
  Drawings: lazy(() => import('./sections/DrawingSection')),
  Inputs: lazy(() => import('./sections/InputSection')),
  Choices: lazy(() => import('./sections/ChoiceSection')),
  Sheets: lazy(() => import('./sections/SheetSection')),
  AppSheets: lazy(() => import('./sections/AppSheetSection')),
  Leaves: lazy(() => import('./sections/LeafSection')),
  Frames: lazy(() => import('./sections/FrameSection')),
  Overlays: lazy(() => import('./sections/OverlaySection')),
  PageStates: lazy(() => import('./sections/PageStateSection')),
  Map: lazy(() => import('./sections/MapSection')),
  Locations: lazy(() => import('./sections/LocationSection')),
  Money: lazy(() => import('./sections/MoneySection')),
  Promotion: lazy(() => import('./sections/PromotionSection')),
  AdCards: lazy(() => import('./sections/AdCardSection')),
  AdRows: lazy(() => import('./sections/AdRowSection')),
  SwipeList: lazy(() => import('./sections/SwipeListSection')),
  Business: lazy(() => import('./sections/BusinessSection')),
  Unlinked: lazy(() => import('./sections/UnlinkedSection')),
};

/**
 * Taken from the keys, so a new entry above extends the type by itself.
 */
export type SectionName = keyof typeof sections;

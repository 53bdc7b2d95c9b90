/** Launcher icons that remote settings may choose from. */
export const availableDynamicIcons = [
  'Default',
  'NYKelvo',
  'NYKelvo1',
  'NYKelvo2',
  'NYKelvo3',
  'NYKelvo4',
  'NYKelvo5',
  'ValentineKelvo',
  'WomenKelvo',
] as const;

/** In hours from UTC, all year. Dates and opening hours are Armenia's, wherever people read them. */
export const ARMENIAN_TIME = 4;

/** In ms: the second of two quick taps comes within this time. */
export const SECOND_TAP = 300;

/** In ms: how long a screen takes to slide in. */
export const SLIDING_TIME = 250;

/** In ms: how long the wallet needs to book a Telcell payment. */
export const TELCELL_PROCESSING_TIMEOUT = 6000;

export const MAX_MULTIVALUE_LIMIT = 100;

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

/** The second of two quick taps comes within this time, in milliseconds. */
export const SECOND_TAP = 300;

/** How long a screen takes to slide in, in milliseconds. */
export const SLIDING_TIME = 250;

/** How long the wallet needs to book a Telcell payment, in milliseconds. */
export const TELCELL_PROCESSING_TIMEOUT = 6000;

export const MAX_MULTIVALUE_LIMIT = 100;

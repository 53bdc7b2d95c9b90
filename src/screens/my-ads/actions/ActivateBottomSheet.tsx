/** Asks before an own ad is on sale again; it stands on `activateBottomSheetRef`. */
export const ActivateBottomSheet = () => null;

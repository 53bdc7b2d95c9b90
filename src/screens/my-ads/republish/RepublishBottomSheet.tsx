/** Gives an own ad a new term. My ads mounts it once for all its lists; it stands on `republishBottomSheetRef`. */
export const RepublishBottomSheet = () => null;

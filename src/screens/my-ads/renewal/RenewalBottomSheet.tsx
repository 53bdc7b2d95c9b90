/** Renews an active own ad. My ads mounts it once for all its lists; it stands on `renewBottomSheetRef`. */
export const RenewalBottomSheet = () => null;

/** Asks before an own ad is deleted; it stands on `deleteItemBottomSheetRef`. */
export const DeleteItemBottomSheet = () => null;

/** What else can be done with an own ad; it stands on `postMoreActionsBottomSheetRef`. */
export const PostMoreActionsBottomSheet = () => null;

import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { LocationEntry, LocationList } from '@/api/endpoints/LocationList';
import type { ReceiptRow } from '@/api/endpoints/wallet';
import type { CountryOption } from '@/common/CountryOption';
import { navigationRef } from '@/routing/navigationRef';
import type { KBottomSheetHandle } from './KBottomSheetHandle';
import type { KButtonType } from '../buttons/KButton';

/**
 * References to the sheets that are opened from many places, by `someSheetRef.current?.open(…)`: `current` can be null
 * while no sheet is mounted. The sheets set it with `useSheetReference`.
 */
export type SheetReference<Handle> = { current: Handle | null };

export type SheetHandle<Args extends unknown[]> = {
  open: (...args: Args) => void;
  close: () => void;
};

export const sheetReference = <Handle>(): SheetReference<Handle> => ({ current: null });

/** Calls of `open` for the app's own sheets before these were mounted, with the route that was in front. */
const earlyOpenings = new Map<object, { routeKey?: string; open: () => void }>();

/** A reference for the app's own sheets, which mount after the first screen: an earlier `open` is kept for them. */
function appSheetReference<Args extends unknown[]>() {
  const reference: SheetReference<SheetHandle<Args>> = {
    current: {
      open: (...args) => {
        const routeKey = navigationRef.getCurrentRoute()?.key;
        earlyOpenings.set(reference, { routeKey, open: () => reference.current?.open(...args) });
      },
      close: () => {
        earlyOpenings.delete(reference);
      },
    },
  };
  return reference;
}

/** Repeats the early calls once the app's sheets are mounted, unless people have gone on to another screen. */
export function carryOutEarlyOpenings() {
  const openings = [...earlyOpenings.values()];
  earlyOpenings.clear();
  const frontKey = navigationRef.getCurrentRoute()?.key;
  for (const { routeKey, open } of openings) if (routeKey === frontKey) open();
}

/** The open sheets by their names; null until the first one opens. */
export const allBottomSheetsRef = sheetReference<Record<string, KBottomSheetHandle>>();

/** Where people were asked to log in; for analytics. */
export type LoginTouchPoint = 'Account' | 'Favorites' | 'Post an Ad' | 'Messages';

export const loginBottomSheetRef = appSheetReference<[touchPoint?: LoginTouchPoint]>();

export type ActionConfirmationConfig = {
  title?: string;
  description?: string;
  /** Shown in place of the description. */
  element?: ReactNode;
  buttonText?: string;
  buttonType?: KButtonType;
  isDisabled?: boolean;
  buttonsContainerStyle?: StyleProp<ViewStyle>;
  onConfirm?: () => void;
  onCancel?: () => void;
};

export const actionConfirmationBottomSheetRef = appSheetReference<[config: ActionConfirmationConfig]>();

export type OptionValue = string | number;

export type OptionsSheetConfig = {
  title?: string;
  /** Label to value. A label that begins with "!" is the title of a group. */
  options: Record<string, OptionValue>;
  selectedValue?: OptionValue | OptionValue[] | null;
  /** Gets the chosen value, an empty text for none, or in a multiple choice a list. */
  onSave: (choice: OptionValue | OptionValue[]) => void;
  /** True for a multiple choice; a number is the most values that can be chosen. */
  multiSelect?: boolean | number;
  /** Value to a colour ("#…") or a picture's address. */
  icons?: Record<string, string>;
  optionType?: string;
  mulitline?: boolean;
  /** A tap on an option saves it and closes the sheet. */
  instantApply?: boolean;
  /** Values that can't be combined with others in a multiple choice. */
  deselectingValues?: OptionValue[];
  showReset?: boolean;
  resetLabel?: string;
};

export const optionsBottomSheetRef = appSheetReference<[config: OptionsSheetConfig]>();

type ActionSheetConfig = {
  title?: string;
  description?: string;
  options: { title: string; type?: KButtonType }[];
  onSelect: (index: number) => void;
};

export const kActionSheetRef = appSheetReference<[config: ActionSheetConfig]>();

export type CountrySelectionArgs = {
  countryList: CountryOption[];
  selectedCountry: number;
  onCountrySelect?: (index: number) => void;
};

export type CountrySelectionHandle = { open: (args: CountrySelectionArgs) => void; dismiss: () => void };

export const countrySelectionBottomSheetRef = sheetReference<CountrySelectionHandle>();

export type LocationSelectorOpenArgs = {
  selectedValue?: OptionValue | OptionValue[] | null;
  /** Gets the chosen entry, or in a multiple choice a list; null if none is chosen. */
  selectValue: (choice: LocationEntry | LocationEntry[] | null) => void;
  multiSelect?: boolean;
  locationData?: LocationList;
};

export const locationSelectorBottomSheetRef = sheetReference<SheetHandle<[args: LocationSelectorOpenArgs]>>();

type InputMessageArgs = {
  value?: string;
  /** Called with the text as people type it, and with undefined if they cancel. */
  handleChange?: (note?: string) => void;
  handleSave: (note: string) => void;
};

export const inputMessageBottomSheetRef = sheetReference<SheetHandle<[args: InputMessageArgs]>>();

type PriceRangeOpenArgs = {
  title: string;
  value1: string;
  value2: string;
  onApply: (from: string, to: string, unit?: OptionValue | null) => void;
  /** The units to choose from (label to id) and the one chosen so far. */
  units?: { name: string; value?: OptionValue | null; data: Record<string, OptionValue> };
  showReset?: boolean;
  resetLabel?: string;
};

export const priceRangeBottomSheetRef = sheetReference<SheetHandle<[args: PriceRangeOpenArgs]>>();

/** What the sheets for own ads need of an ad, from a list or from its own page. */
export type OwnAd = Pick<ItemCardData, 'id' | 'title' | 'price' | 'thumb'>;

export type RenewArgs = {
  item: OwnAd;
  /** The choices to restore when the sheet opens again after a purchase. */
  savedRenewalCount?: number;
  savedAutoRenewIndex?: number;
};

export const renewBottomSheetRef = sheetReference<SheetHandle<[args: RenewArgs]> & KBottomSheetHandle>();

/** Without `isActive`, the value of the last opening stays. */
export type RepublishArgs = { item: OwnAd; isActive?: boolean };

export const republishBottomSheetRef = sheetReference<
  SheetHandle<[args: RepublishArgs]> & Pick<KBottomSheetHandle, 'dismiss'>
>();

type ReceiptArgs = { receipt?: ReceiptRow[]; title?: string; receiptId?: OptionValue };

export const receiptBottomSheetRef = sheetReference<SheetHandle<[args: ReceiptArgs]>>();

/** `description`, `benefits` and `outroText` are HTML. */
export type FeatureAnnouncementOpenArgs = {
  title?: string;
  description?: string;
  benefits?: string[];
  outroText?: string;
  footerInfoText?: string;
  footerInfoLink?: string;
  buttonText?: string;
  image?: string;
  darkImage?: string;
  onContinue?: () => void;
};

export const featureAnnouncementBottomSheetRef = appSheetReference<[args?: FeatureAnnouncementOpenArgs]>();

export type IdentityVerificationOpenArgs = { onContinue?: () => void; onLearnMore?: (address: string) => void };

export const identityVerificationBottomSheetRef = appSheetReference<[args?: IdentityVerificationOpenArgs]>();

export const deleteAccountConfirmBottomSheetRef = sheetReference<SheetHandle<[args: { successMessage: string }]>>();

export type TimePickerArgs = {
  title?: string;
  time: Date;
  /** If given, the sheet asks for a day between these two instead of a time of day. */
  days?: { earliest: Date; latest: Date };
  onSave: (time: Date) => void;
  /** Takes back what was chosen; without it, that can only be changed. */
  onReset?: () => void;
};

export const timePickerBottomSheetRef = appSheetReference<[args: TimePickerArgs]>();

export const optionalUpdateBottomSheetRef = appSheetReference<[]>();

export const cameraAccessBottomSheetRef = appSheetReference<[]>();

/** A country that a phone number can belong to, as the server lists it. */
export type CountryOption = {
  name: string;
  /** A flag character. */
  flagIcon: string;
  countryCode: string;
  /** The format of a number, for `applyNumberMask`. Without a mask, no number of this country counts as valid. */
  mask?: string;
};

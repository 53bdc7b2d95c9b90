/** A country that a phone number can belong to, as the server lists it. */
export type CountryOption = {
  name: string;
  /** A flag character. */
  flagIcon: string;
  countryCode: string;
  /** The digits' pattern, as `applyNumberMask` takes it. Without one no number of this country is known to be right. */
  mask?: string;
};

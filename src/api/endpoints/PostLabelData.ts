/** A paid label of an ad, as the server describes it. */
export type PostLabelData = {
  text: string;
  color: string;
  bg: string;
  icon?: string;
  size?: 'large' | 'veryLarge';
  isDisabled?: boolean;
  /** No extra space after the text beside an icon. */
  noMargin?: boolean;
};

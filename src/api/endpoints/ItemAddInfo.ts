import type { Shape } from '@/api/fitToShape';
import type { FormErrors } from '@/api/readErrors';
import type { Id } from '@/api/replies';
import type { CompanyVerificationState } from '@/common/enums';
import { type ItemViewData, itemViewShape } from './ItemViewData';
import type { LocationList } from './LocationList';

/** Options by label, as a record or as rows that keep their order. */
export type OptionData = Record<string, Id> | { key: Id; value: Id }[];

export type AdContact = { type: Id; value: string };

/** An additional value of a row, stored under its own name. */
type FormSubElement = {
  title?: string;
  value?: unknown;
  valueLabel?: string;
  data?: OptionData;
  optionType?: string;
};

/** One row of the ad form. */
export type ItemAddAttribute = {
  id?: Id;
  /** The key of the row's value, and the name of its field in the form data that is sent. */
  name: string;
  /** Decides which component draws the row. */
  type: string;
  label?: string;
  value?: unknown;
  valueLabel?: string;
  /** The options; those of places and contacts have types of their own. */
  data?: OptionData | LocationList | Record<string, AdContact>;
  /** Colours ("#" and six digits) or URLs of pictures, by option. */
  icons?: Record<string, string>;
  icon?: string;
  hint?: string;
  placeholder?: string;
  maxlength?: Id;
  /** 1: the value is a list, of which every element is sent. */
  multivalue?: Id;
  /** 1: shown, but not to be changed. */
  disabled?: Id;
  /** Sent to `getChainAttributes` after a choice, to load the options of other rows. */
  chain?: [eid: Id, params: unknown];
  formElements?: Record<string, FormSubElement>;
  /** Text fields, one for each option, in the same order. */
  inputElements?: { label?: string; name: string; value?: Id }[];
  /** Notes on the options, in the same order. */
  info?: string[];
  hideTypeValue?: Id;
  hideStatusValue?: Id;
  uppercase?: boolean | Id;
  optionType?: string;
  deselectingValues?: Id[];
  keyboard?: string;
  /** The maximum number of photos. */
  max?: Id;

  // Only for addresses:
  canHideAddress?: Id;
  hideAddressLabel?: string;
  showHouseNumber?: Id;
  houseNumberLabel?: string;
  showApartmentNumber?: Id;
  apartmentNumberLabel?: string;
  apartmentNumberPlaceholder?: string;
  mode?: Id;

  // Only for the cars that a part fits:
  /** The brand, model and generation of each car. */
  valueStringList?: [string, string, string][];
  maxItems?: Id;

  // Only for car part numbers:
  hideNumberLabel?: string;
  hideNumberIcon?: string;

  // Only for documents:
  infotext1?: string;
  infotext2?: string;
  infotext3?: string;
};

export type ItemAddSection = Record<string, ItemAddAttribute>;

export type PaidInfo = {
  /** 1: an ad in this category costs money. */
  paid?: Id;
  /** 1: the terms are shown before the form. */
  show_message?: Id;
  cost?: number;
  cost_str?: string;
  balance_str?: string;
  message?: string;
  bundle?: { available?: Id; from?: Id; expirationDate?: string };
  can_purchase_bundle?: boolean | Id;
  bundle_purchasable_category_id?: Id;
};

export type CompanyVerificationInfo = {
  state?: CompanyVerificationState;
  screen?: {
    paragraphs?: { text: string }[];
    actions?: { type: 'link' | 'button'; label?: string; url?: string }[];
  };
};

/** What the screens before the form find out, such as how people pay. They add it to the form's definition. */
export type HandedOn = {
  /** The id of the replaced ad: see `PostingStep`. */
  pp?: Id;
  categoryChangeNote?: string;
  /** 1 from the wallet, 2 from a bundle. */
  purchaseMethod?: 1 | 2;
  editId?: Id;
  mode?: Id;
};

/** The server's definition of the ad form. Each key that `_sectionOrder` lists is a section: see `sectionsOf`. */
export type ItemAddInfo = HandedOn & {
  _sectionOrder?: string[];
  _sectionTitles?: Record<string, string>;
  _sectionDescriptions?: Record<string, string>;
  _options?: { generateTitle?: Id; autoTitle?: Id };
  /** The kinds of ad: asked for before the form, never a section of it. */
  type?: { ad_type?: ItemAddAttribute };
  page_message?: string;
  paid_info?: PaidInfo;
  company_verification_info?: CompanyVerificationInfo;
  /** The resume or the employer of the person who posts: see `ownerOf`. */
  resume?: unknown;
  employerInfo?: unknown;
  /** The ad to be edited doesn't exist. */
  fail?: Id | boolean;
  category_id?: Id;
  [section: string]: unknown;
};

/** The reply to each step of sending an ad. The first one holds the ad as it will be shown. */
export type ItemAddSubmitReply = ItemViewData & {
  /** The server's errors, by field name. */
  errors?: FormErrors;
  /** 0: the ad can't be shown as it is. */
  success?: Id;
  errorMessage?: string;
  /** The text of the confirmation, together with `title` and `message`. */
  info?: string;
  icon?: string;
};

export const itemAddSubmitShape: Shape<ItemAddSubmitReply> & { error_msg: 'any' } = {
  ...itemViewShape,
  errors: 'any',
  error_msg: 'any',
};

const attributeShape: Shape<ItemAddAttribute> = {
  value: 'any',
  data: 'either',
  icon: 'text',
  icons: { '*': 'text' },
  chain: 'places',
  formElements: { '*': { value: 'any', data: 'either' } },
  inputElements: [{}],
  info: 'places',
  deselectingValues: [],
  valueStringList: ['places'],
};

/** The server chooses the names of the sections, so they are checked later: see `openDefinition`. */
export const itemAddSectionShape: Shape<ItemAddSection> = { '*': attributeShape };

export const itemAddInfoShape: Shape<ItemAddInfo> = {
  _sectionOrder: ['text'],
  _sectionTitles: {},
  _sectionDescriptions: {},
  _options: {},
  type: { ad_type: attributeShape },
  paid_info: { bundle: {} },
  company_verification_info: { screen: { paragraphs: [{}], actions: [{}] } },
  page_message: 'text',
  resume: 'any',
  employerInfo: 'any',
  '*': 'any',
};

import type { CategoryKind } from '@/api/endpoints/AppInitData';
import type { HandedOn, ItemAddInfo, ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import type { AdTypeEnum } from '@/common/enums';
import type { Id } from '@/routing/routeParams';
import type { SubmitPart } from './submitParts';

/** What each step of posting hands on to the next, whole. */
export type PostingStep = {
  categoryId: Id;
  /** Kind of offer and of thing, in categories that ask for them. */
  adType?: Id;
  adSubType?: Id;
  /** The kind of ad, which changes the form. */
  type?: Id;
  /** What the placement costs; 0 out of a bundle. */
  adPrice?: number;
  /** The own ad that is edited, and the list that it stands in; neither for a new ad. */
  editId?: Id;
  mode?: AdTypeEnum;
  /** The top category that the choice of categories began with. */
  lastCategoryId?: Id;
};

export type ItemAddRouteParams = PostingStep & {
  /** The description, if a step before has asked for it already. */
  data?: ItemAddInfo;
  /** Goes on with the draft on this phone. */
  draft?: boolean;
};

/** Before the form, with its description. */
export type PostingGateParams = PostingStep & { data: ItemAddInfo };

/** A list of kinds to choose from. */
export type KindChoiceParams = PostingStep & Pick<HandedOn, 'pp' | 'categoryChangeNote'> & { data: CategoryKind[] };

export type ItemAddPreviewParams = PostingStep & {
  /** The ad as it will be shown. */
  item: ItemAddSubmitReply;
  /** The server's copy of it. */
  dp?: Id;
  /** The final stage's body; what promotion adds comes after these. */
  parts: SubmitPart[];
};

export type ComboScreenParams = Pick<ItemAddPreviewParams, 'item' | 'dp' | 'parts' | 'adPrice' | 'categoryId'>;

export type ItemAddConfirmationParams = {
  title?: string;
  info?: string;
  message?: string;
  errorMessage?: string;
  /** An accepted ad may carry only a message, too. */
  isRefused?: boolean;
};

export type Triple<Value> = [brand: Value, model: Value, generation: Value];

export type CarCompatSelectorParams = {
  selectValue: (ids: Triple<Id>, names: Triple<string>) => void;
  brandId?: Id;
  brandName?: string;
  modelId?: Id;
  modelName?: string;
};

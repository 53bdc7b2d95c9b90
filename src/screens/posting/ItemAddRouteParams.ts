import type { CategoryKind } from '@/api/endpoints/AppInitData';
import type { HandedOn, ItemAddInfo, ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import type { MyAdsTabsEnum } from '@/common/enums';
import type { PostingStep } from './PostingStep';
import type { SubmitPart } from './submitParts';

export type ItemAddRouteParams = PostingStep & {
  /** The description, if a step before has asked for it already. */
  data?: ItemAddInfo;
};

/** Before the form, with its description. */
export type PostingGateParams = PostingStep & { data: ItemAddInfo };

/** A list of kinds to choose from. */
export type KindChoiceParams = PostingStep & Pick<HandedOn, 'pp' | 'categoryChangeNote'> & { data: CategoryKind[] };

export type ItemAddPreviewParams = PostingStep & {
  /** The ad as it will be shown. */
  item: ItemAddSubmitReply;
  /** The form that it comes from. */
  formId: number;
  /** The server's copy of it. */
  dp?: Id;
  /** The final stage's body; what promotion adds comes after these. */
  parts: SubmitPart[];
};

export type ComboScreenParams = Omit<ItemAddPreviewParams, keyof PostingStep> &
  Pick<PostingStep, 'adPrice' | 'categoryId'>;

export type ItemAddConfirmationParams = {
  title?: string;
  info?: string;
  message?: string;
  errorMessage?: string;
  /** An accepted ad may carry only a message, too. */
  isRefused?: boolean;
  /** The list that the ad stands in now, if not among the active ones. */
  list?: MyAdsTabsEnum;
};

export type Triple<Value> = [brand: Value, model: Value, generation: Value];

export type CarCompatSelectorParams = {
  selectValue: (ids: Triple<Id>, names: Triple<string>) => void;
  brandId?: Id;
  brandName?: string;
  modelId?: Id;
  modelName?: string;
};

import type { CategoryKind } from '@/api/endpoints/AppInitData';
import type { HandedOn, ItemAddInfo, ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import type { MyAdsTabsEnum } from '@/common/enums';
import type { PostingStep } from './PostingStep';
import type { SubmitPart } from './submitParts';

export type ItemAddRouteParams = PostingStep & {
  /** The form's definition, if an earlier step has loaded it. */
  data?: ItemAddInfo;
};

/** For the screens between the category and the form; `data` is the form's definition. */
export type PostingGateParams = PostingStep & { data: ItemAddInfo };

/** `data`: the types to choose from. */
export type KindChoiceParams = PostingStep & Pick<HandedOn, 'pp' | 'categoryChangeNote'> & { data: CategoryKind[] };

export type ItemAddPreviewParams = PostingStep & {
  /** The ad as it will be shown. */
  item: ItemAddSubmitReply;
  formId: number;
  /** The id of the copy. */
  dp?: Id;
  /** The form-data fields that the ad is finally sent with; a promotion adds its own. */
  parts: SubmitPart[];
};

export type ComboScreenParams = Omit<ItemAddPreviewParams, keyof PostingStep> &
  Pick<PostingStep, 'adPrice' | 'categoryId'>;

export type ItemAddConfirmationParams = {
  title?: string;
  info?: string;
  message?: string;
  errorMessage?: string;
  /** Needed because the reply to an accepted ad may also have nothing but a message. */
  isRefused?: boolean;
  /** The list that the ad is in now, if that isn't the active one. */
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

import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { AdTypeEnum } from '@/common/enums';
import { withoutMarks } from '@/common/options';
import { type FormValues, isChosen, isEmpty } from './form/attributes';
import type { AdPhoto } from './form/readDefinition';
import type { PostingStep } from './PostingStep';

/** A part of the form data that an ad is sent with. */
export type SubmitPart = readonly [name: string, value: string];

export function toFormData(parts: readonly SubmitPart[]) {
  const body = new FormData();
  for (const [name, value] of parts) body.append(name, withoutMarks(value));
  return body;
}

/** The content of the form that is sent. */
export type FilledForm = {
  step: PostingStep;
  info?: ItemAddInfo;
  values: FormValues;
  /** Names of the values that are lists of choices. */
  multiValueNames: string[];
  photos: readonly AdPhoto[];
  removedPhotoIds: readonly Id[];
  purchaseMethod?: ItemAddInfo['purchaseMethod'];
  /** The id of the copy, once there was a preview. */
  dp?: Id;
};

/** Whether the ad isn't posted yet: a new one or a draft. */
export const isUnposted = ({ editId, mode }: PostingStep) => !editId || Number(mode) === AdTypeEnum.DRAFT;

/** A part that is left out if its value is empty or 0. */
const unlessEmpty = (name: string, value: Id | undefined): SubmitPart[] =>
  value && value !== '0' ? [[name, String(value)]] : [];

const asText = (value: unknown): string => (Array.isArray(value) ? value.map(asText).join(',') : String(value ?? ''));

export function valueParts({
  step,
  values,
  multiValueNames,
}: Pick<FilledForm, 'step' | 'values' | 'multiValueNames'>): SubmitPart[] {
  return Object.entries(values).flatMap(([name, value]): SubmitPart[] => {
    // An empty `ad_type` would override the chosen one: of parts with the same name, the last one counts.
    if (name === 'ad_type' && !isChosen(value) && !isEmpty(step.adType)) return [];
    if (name === 'geo') return [[name, JSON.stringify(value ?? null)]];
    if (multiValueNames.includes(name)) {
      if (isEmpty(value)) return [];
      if (Array.isArray(value)) return value.map((element) => [`${name}[]`, asText(element)]);
    }
    return [[name, asText(Array.isArray(value) ? value[1] : value)]];
  });
}

const photoParts = ({ photos, removedPhotoIds }: FilledForm): SubmitPart[] => [
  ...photos.flatMap(({ name }): SubmitPart[] => (name ? [['ufiles[]', name]] : [])),
  ...removedPhotoIds.map((id): SubmitPart => ['rfiles[]', String(id)]),
];

const action = (step: PostingStep): SubmitPart => ['_form_action', isUnposted(step) ? 'Post' : 'Save'];

/** The form data that asks for the preview. Nothing is posted yet. */
export function previewParts(form: FilledForm): SubmitPart[] {
  const { categoryId, type, adType, adSubType, editId } = form.step;
  return [
    ['_form_confirm', '0'],
    ['category_id', String(categoryId)],
    ['form0_form_visited', '1'],
    ...unlessEmpty('type', type),
    ...unlessEmpty('payment_method', form.purchaseMethod),
    ...(isEmpty(adType) ? [] : [['ad_type', String(adType)] as const]),
    ...unlessEmpty('dp', form.dp),
    ...unlessEmpty('ad_sub_type', adSubType),
    ...valueParts(form),
    ...photoParts(form),
    action(form.step),
    ...(isUnposted(form.step) ? unlessEmpty('dp', editId) : []),
  ];
}

export function draftParts(form: FilledForm): SubmitPart[] {
  const { categoryId, type, adType, adSubType, editId } = form.step;
  return [
    ['_form_confirm', '0'],
    ['category_id', String(categoryId)],
    ['form0_form_visited', '1'],
    ...unlessEmpty('type', type),
    ...unlessEmpty('dp', editId ?? form.dp),
    ...unlessEmpty('ad_sub_type', adSubType),
    ...unlessEmpty('ad_type', adType),
    ...unlessEmpty('payment_method', form.purchaseMethod),
    ...valueParts(form),
    ...photoParts(form),
    ['_form_action', 'Save as Draft'],
    ...unlessEmpty('pp', form.info?.pp),
  ];
}

/** The form data that posts a new ad, whose copy has the photos, or saves a posted one together with its photos. */
export function finalParts(form: FilledForm): SubmitPart[] {
  const { categoryId, type, adType, adSubType } = form.step;
  return [
    ['_form_confirm', '1'],
    ['category_id', String(categoryId)],
    ...unlessEmpty('ad_type', adType),
    ...unlessEmpty('ad_sub_type', adSubType),
    ...unlessEmpty('pp', form.info?.pp),
    ...unlessEmpty('payment_method', form.purchaseMethod),
    ...unlessEmpty('dp', form.dp),
    ['form0_form_visited', '1'],
    ...unlessEmpty('type', type),
    ...valueParts(form),
    ...(isUnposted(form.step) ? [] : photoParts(form)),
    action(form.step),
  ];
}

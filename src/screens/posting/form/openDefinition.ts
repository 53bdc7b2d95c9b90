import { type ItemAddInfo, itemAddSectionShape } from '@/api/endpoints/ItemAddInfo';
import { fitToShape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { ItemDraft } from '@/store/itemSlice';
import { attributesOf, changeAttributes, idOf, isChosen, isEmpty, optionsOf, sectionOf } from './attributes';
import { loadModels } from './choices/chooseBrand';
import type { AdForm } from './createAdForm';
import { keepTyped, readPhotos, readRegionPoint, readValues } from './readDefinition';

const readModels = (info: ItemAddInfo): Record<string, Id> | undefined => {
  const model = attributesOf(info).find(({ name }) => name === 'model');
  return model?.data && optionsOf(model);
};

/** Loads the models of the chosen brand, unless they came with the ad. */
export function restoreModels(form: AdForm) {
  const { values, models } = form.get();
  if (!models && isChosen(values.make)) loadModels(form, idOf(values.make));
}

export const withFittingSections = (info: ItemAddInfo): ItemAddInfo => {
  const sections = Object.keys(info).filter((key) => Object.keys(sectionOf(info, key)).length);
  return { ...info, ...Object.fromEntries(sections.map((key) => [key, fitToShape(info[key], itemAddSectionShape)])) };
};

/** Takes over the names of the compatible cars: the values hold only their ids. */
const withCarsOf = (before: ItemAddInfo, info: ItemAddInfo) =>
  changeAttributes(info, ({ name, type }) =>
    type === 'carpartscompat'
      ? { valueStringList: attributesOf(before).find((attribute) => attribute.name === name)?.valueStringList }
      : undefined,
  );

/** Fills the form from the server's definition, the first time and after a reload. */
export function openDefinition(form: AdForm, definition: ItemAddInfo) {
  const { info: before, values: typed, openedWith, step, copied, photos, removedPhotoIds } = form.get();
  const isOfAd = !!step.editId || !!copied;
  // A reload, as after a change of language, is about the same ad.
  const isSameAd = !!before && !copied;
  const info = withFittingSections(isSameAd ? withCarsOf(before, definition) : definition);
  const values = before ? keepTyped(info, typed, copied?.values) : readValues(info);
  form.change({
    stage: 'done',
    info,
    values,
    openedWith: isSameAd ? openedWith : values,
    refused: [],
    models: isOfAd ? readModels(info) : undefined,
    regionPoint: readRegionPoint(info),
    ...(info.purchaseMethod && { purchaseMethod: info.purchaseMethod }),
    photos: isSameAd ? photos : [...readPhotos(info), ...photos.filter((photo) => !copied?.photos.includes(photo))],
    removedPhotoIds: copied ? [] : removedPhotoIds,
    copied: undefined,
  });
}

/**
 * Continues a draft. Only its payment terms come from `latest`, as its stored form already has the options that fit the
 * user's choices. Its photos are dropped: they belong to a copy on the server that won't be posted. Those of a rejected
 * ad that is posted again (`pp`) stay, to be copied.
 */
export function openDraft(form: AdForm, draft: ItemDraft, latest?: ItemAddInfo) {
  const { id = form.get().id, data, formValues, purchaseMethod } = draft;
  if (!data || !Object.keys(formValues ?? {}).length) return;
  const terms = latest ?? { paid_info: data.paid_info, purchaseMethod: data.purchaseMethod ?? purchaseMethod };
  openDefinition(form, { ...data, paid_info: terms.paid_info, purchaseMethod: terms.purchaseMethod });
  const values = { ...formValues };
  const photos = isEmpty(data.pp) ? [] : form.get().photos;
  form.change({ id, values, openedWith: values, photos, draft, hasEntries: true });
}

import { type ItemAddInfo, itemAddSectionShape } from '@/api/endpoints/ItemAddInfo';
import { makeSound } from '@/api/makeSound';
import type { Id } from '@/api/replies';
import type { ItemDraft } from '@/store/itemSlice';
import { attributesOf, changeAttributes, type FormValues, idOf, isChosen, optionsOf, sectionOf } from './attributes';
import { loadModels } from './choices/chooseBrand';
import type { AdForm } from './createAdForm';
import { keepTyped, readPhotos, readRegionPoint, readValues } from './readDescription';
import { mainCarFields, VIN_LENGTH } from './vehicle/vinRules';

/** Fields that a VIN had filled stay locked to it. */
const readVin = ({ vin, ...values }: FormValues) => {
  const isComplete = typeof vin === 'string' && vin.length === VIN_LENGTH;
  return isComplete
    ? { filledByVin: mainCarFields.filter((name) => isChosen(values[name])), lastVin: vin }
    : { filledByVin: [], lastVin: '' };
};

const readModels = (info: ItemAddInfo): Record<string, Id> | undefined => {
  const model = attributesOf(info).find(({ name }) => name === 'model');
  return model?.data && optionsOf(model);
};

/** The models of a brand come with an ad that is edited, else they are asked for. */
export function restoreModels(form: AdForm) {
  const { values, models } = form.get();
  if (!models && isChosen(values.make)) loadModels(form, idOf(values.make));
}

export const withSoundSections = (info: ItemAddInfo): ItemAddInfo => {
  const sections = Object.keys(info).filter((key) => Object.keys(sectionOf(info, key)).length);
  return { ...info, ...Object.fromEntries(sections.map((key) => [key, makeSound(info[key], itemAddSectionShape)])) };
};

/** The cars that a part fits have their names in the description alone. */
const withCarsOf = (before: ItemAddInfo, info: ItemAddInfo) =>
  changeAttributes(info, ({ name, type }) =>
    type === 'carpartscompat'
      ? { valueStringList: attributesOf(before).find((attribute) => attribute.name === name)?.valueStringList }
      : undefined,
  );

/** Fills the form from the server's description: the first one, or one that was asked for again. */
export function openDescription(form: AdForm, description: ItemAddInfo) {
  const { info: before, values: typed, openedWith, step, copied, photos, removedPhotoIds } = form.get();
  const isOfAd = !!step.editId || !!copied;
  // Another language changes nothing about the ad.
  const isSameAd = !!before && !copied;
  const info = withSoundSections(isSameAd ? withCarsOf(before, description) : description);
  const values = before ? keepTyped(info, typed, copied?.values) : readValues(info);
  form.change({
    stage: 'done',
    info,
    values,
    openedWith: isSameAd ? openedWith : values,
    refused: [],
    models: isOfAd ? readModels(info) : undefined,
    regionPoint: readRegionPoint(info),
    // What stays as it was typed stays locked, too.
    ...(!before && readVin(values)),
    ...(info.purchaseMethod && { purchaseMethod: info.purchaseMethod }),
    photos: isSameAd ? photos : [...readPhotos(info), ...photos.filter((photo) => !copied?.photos.includes(photo))],
    removedPhotoIds: copied ? [] : removedPhotoIds,
    copied: undefined,
  });
}

/**
 * Goes on with an ad as it was left. Its description has the options that choices had loaded, so of a new one only the
 * terms of the placement count. Its photos are those of a copy on the server that won't be posted.
 */
export function openDraft(form: AdForm, draft: ItemDraft, latest?: ItemAddInfo) {
  const { id = form.get().id, data, formValues, purchaseMethod } = draft;
  if (!data || !Object.keys(formValues ?? {}).length) return;
  const terms = latest ?? { paid_info: data.paid_info, purchaseMethod: data.purchaseMethod ?? purchaseMethod };
  openDescription(form, { ...data, paid_info: terms.paid_info, purchaseMethod: terms.purchaseMethod });
  const values = { ...formValues };
  form.change({ id, values, openedWith: values, photos: [], draft, hasEntries: true, ...readVin(values) });
}

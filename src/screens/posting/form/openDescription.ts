import { type ItemAddInfo, itemAddSectionShape } from '@/api/endpoints/ItemAddInfo';
import { makeSound } from '@/api/makeSound';
import type { Id } from '@/api/replies';
import type { ItemDraft } from '@/store/itemSlice';
import { attributesOf, type FormValues, idOf, isChosen, optionsOf, sectionOf } from './attributes';
import { loadModels } from './choices/chooseBrand';
import type { AdForm } from './createAdForm';
import { readPhotos, readRegionPoint, readValues } from './readDescription';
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

const withSoundSections = (info: ItemAddInfo): ItemAddInfo => {
  const sections = Object.keys(info).filter((key) => Object.keys(sectionOf(info, key)).length);
  return { ...info, ...Object.fromEntries(sections.map((key) => [key, makeSound(info[key], itemAddSectionShape)])) };
};

/** The server's copy of what was typed. What it doesn't tell of stays. */
const withCopy = (typed: FormValues, copy: FormValues): FormValues => ({
  ...typed,
  ...Object.fromEntries(Object.entries(copy).filter(([, value]) => value !== undefined && value !== null)),
});

/** Fills the form from the server's description: the first one, or one that was asked for again. */
export function openDescription(form: AdForm, description: ItemAddInfo) {
  const info = withSoundSections(description);
  const { info: before, values: typed, step, copiedPhotos, photos, documents, removedPhotoIds } = form.get();
  const isOfAd = !!step.editId || !!copiedPhotos;
  const values = copiedPhotos ? withCopy(typed, readValues(info)) : readValues(info);
  form.change({
    stage: 'done',
    info,
    values,
    openedWith: values,
    refused: [],
    models: isOfAd ? readModels(info) : undefined,
    regionPoint: readRegionPoint(info),
    // The copy has the values that were sent, so the same ones stay locked.
    ...(!copiedPhotos && (step.editId ? readVin(values) : { filledByVin: [], lastVin: '' })),
    ...(info.purchaseMethod && { purchaseMethod: info.purchaseMethod }),
    // Another language changes nothing about the photos.
    photos:
      before && !copiedPhotos
        ? photos
        : [...readPhotos(info), ...photos.filter((photo) => !copiedPhotos?.includes(photo))],
    removedPhotoIds: copiedPhotos ? [] : removedPhotoIds,
    documents: copiedPhotos ? documents : {},
    copiedPhotos: undefined,
  });
}

/**
 * Goes on with an ad as it was left. Its description has the options that choices had loaded, so of a new one only the
 * terms of the placement count.
 */
export function openDraft(form: AdForm, draft: ItemDraft, latest?: ItemAddInfo) {
  const { data, formValues, purchaseMethod } = draft;
  if (!data || !Object.keys(formValues ?? {}).length) return;
  const terms = latest ?? { paid_info: data.paid_info, purchaseMethod: data.purchaseMethod ?? purchaseMethod };
  openDescription(form, { ...data, paid_info: terms.paid_info, purchaseMethod: terms.purchaseMethod });
  const values = { ...formValues };
  form.change({ values, openedWith: values, draft, ...readVin(values) });
}

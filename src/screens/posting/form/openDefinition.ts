import { type ItemAddInfo, itemAddSectionShape } from '@/api/endpoints/ItemAddInfo';
import { fitToShape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import { type ItemDraft, setItemDraftData } from '@/store/itemSlice';
import { store } from '@/store/store';
import { attributesOf, changeAttributes, idOf, isChosen, isEmpty, isSame, optionsOf, sectionOf } from './attributes';
import { loadModels } from './choices/chooseBrand';
import type { AdForm } from './createAdForm';
import { loadDependentOptions } from './loadDependentOptions';
import { keepTyped, readPhotos, readRegionPoint, readValues } from './readDefinition';

const readModels = (info: ItemAddInfo): Record<string, Id> | undefined => {
  const model = attributesOf(info).find(({ name }) => name === 'model');
  return model?.data && optionsOf(model);
};

/** Loads the models of the chosen brand, unless they came with the ad. */
export function restoreModels(form: AdForm) {
  const { values, models, serverValues } = form.get();
  const haveCome = models && isSame(idOf(values.make), idOf(serverValues[0]?.make));
  if (!haveCome && isChosen(values.make)) loadModels(form, idOf(values.make));
}

/** Loads the options that depend on changed rows. Those in the definition fit the server's values. */
export function restoreOptions(form: AdForm) {
  const { info, values, serverValues } = form.get();
  for (const attribute of attributesOf(info)) {
    const [id, heldId] = [values, serverValues[0]].map((rows) => idOf(rows[attribute.name]) ?? '');
    if (String(id) !== String(heldId)) loadDependentOptions(form, attribute, id);
  }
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
    serverValues: [readValues(info)],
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
 * user's choices.
 */
export function openDraft(form: AdForm, { data, formValues, ...draft }: ItemDraft, latest?: ItemAddInfo) {
  if (!data || !Object.keys(formValues ?? {}).length) return;
  const { id = form.get().id } = draft;
  const { paid_info, purchaseMethod } = latest ?? {
    paid_info: data.paid_info,
    purchaseMethod: data.purchaseMethod ?? draft.purchaseMethod,
  };
  openDefinition(form, { ...data, paid_info, purchaseMethod });
  const { info, step, photos } = form.get();
  const values = { ...formValues };
  // The stored draft learns the price that people have agreed to, and an older one also its id.
  const continued = { ...draft, id, data: info, formValues: values, adPrice: step.adPrice, purchaseMethod };
  store.dispatch(setItemDraftData(continued));
  // The photos belong to a copy that won't be posted, unless they are those of a replaced ad.
  const left = isEmpty(data.pp) ? [] : photos;
  form.change({ id, values, openedWith: values, photos: left, draft: continued });
}

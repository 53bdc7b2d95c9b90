import { postingApi } from '@/api/endpoints/posting';
import { reloadQuery } from '@/api/reloadQuery';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { askForTitle } from '../askForTitle';
import { attributesOf, idOf, isSame, noChoice } from '../attributes';
import { loadModels } from '../choices/chooseBrand';
import type { AdForm } from '../createAdForm';
import { loadDependentOptions } from '../loadDependentOptions';
import { isVinValid, withKnownVin, withVin } from './vinRules';

const { getChainAttributesVIN } = postingApi.endpoints;

/** Empties and unlocks the fields that the last VIN had filled, and resets the options that depended on them. */
function clearFilled(form: AdForm) {
  const { info, filledByVin, models } = form.get();
  const hasMake = filledByVin.includes('make');
  // A model that was chosen by hand is removed together with its brand.
  const names = hasMake ? [...filledByVin, 'model'] : filledByVin;
  const withDependents = attributesOf(info).filter(
    ({ name }) => names.includes(name) && (name === 'model' || name === 'engine_type'),
  );
  // Sent before the fields are emptied, so that the request names the choices that are removed.
  for (const attribute of withDependents) loadDependentOptions(form, attribute, '', true);
  form.setValues(Object.fromEntries(names.map((name) => [name, noChoice])));
  form.change({ lastVin: '', models: hasMake ? undefined : models });
}

async function lookUp(form: AdForm, vin: string) {
  await withLoadingVeil(async () => {
    const answer = await form.ask('vin', () => store.dispatch(reloadQuery(getChainAttributesVIN, { vin })));
    // People may type on, since the veil doesn't close a phone's keyboard.
    if (!answer || !isSame(form.get().values.vin, vin)) return {};
    // A late reply about the previous VIN's car must not change what this one fills in.
    for (const id of Object.keys(answer.data ?? {})) form.answered.set(id, answer.requestId);
    form.change((state) => withVin(state, vin, answer.data));
    const { filledByVin, values } = form.get();
    // Models are otherwise loaded when people choose a brand, but the VIN has filled and locked it.
    if (filledByVin.includes('make') && !filledByVin.includes('model')) loadModels(form, idOf(values.make));
    // The title may still name the car of another VIN.
    askForTitle(form);
    return answer;
  });
}

/** Stores the VIN while it is typed, and looks up a complete one once typing pauses. */
export function changeVin(form: AdForm, vin: string) {
  const { filledByVin, lastVin } = form.get();
  form.drop('vin');
  form.setValues({ vin });
  if (filledByVin.length && !isSame(vin, lastVin)) clearFilled(form);
  if (isVinValid(vin)) form.later('vin', () => lookUp(form, vin));
}

/** Asks which fields the VIN of an opened ad locks. If the request fails, all can be changed. */
export async function restoreVin(form: AdForm) {
  const { values, lastVin } = form.get();
  const vin = String(values.vin ?? '');
  if (!isVinValid(vin) || isSame(vin, lastVin)) return;
  const { data } = await store.dispatch(reloadQuery(getChainAttributesVIN, { vin }));
  if (data && isSame(form.get().values.vin, vin)) form.change((state) => withKnownVin(state, vin, data));
}

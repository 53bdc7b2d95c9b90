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
  const chains = withDependents.map((attribute) => loadDependentOptions(form, attribute, '', true));
  form.setValues(Object.fromEntries(names.map((name) => [name, noChoice])));
  form.change({ lastVin: '', models: hasMake ? undefined : models });
  return withLoadingVeil(async () => ({ data: await Promise.all(chains) }));
}

async function lookUp(form: AdForm, vin: string) {
  await withLoadingVeil(async () => {
    const { data } = await store.dispatch(reloadQuery(getChainAttributesVIN, { vin }));
    // People may type on, since the veil doesn't close a phone's keyboard.
    form.change((state) => (isSame(state.values.vin, vin) ? withVin(state, vin, data) : {}));
    const { filledByVin, values } = form.get();
    // Models are otherwise loaded when people choose a brand, but the VIN has filled and locked it.
    if (filledByVin.includes('make') && !filledByVin.includes('model')) loadModels(form, idOf(values.make));
    // The title may still name the car of another VIN.
    askForTitle(form);
    return {};
  });
}

/** Stores the VIN while it is typed, and looks up a complete one once typing pauses. */
export function changeVin(form: AdForm, vin: string) {
  const { filledByVin, lastVin } = form.get();
  form.drop('vin');
  form.setValues({ vin });
  const cleared = filledByVin.length && !isSame(vin, lastVin) ? clearFilled(form) : undefined;
  if (!isVinValid(vin)) return;
  form.later('vin', async () => {
    // A late reply would empty what the new VIN fills in.
    await cleared;
    lookUp(form, vin);
  });
}

/** Asks which fields the VIN of an opened ad locks. If the request fails, all can be changed. */
export async function restoreVin(form: AdForm) {
  const { values, lastVin } = form.get();
  const vin = String(values.vin ?? '');
  if (!isVinValid(vin) || isSame(vin, lastVin)) return;
  const { data } = await store.dispatch(reloadQuery(getChainAttributesVIN, { vin }));
  if (data && isSame(form.get().values.vin, vin)) form.change((state) => withKnownVin(state, vin, data));
}

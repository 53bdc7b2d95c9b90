import type { ItemAddAttribute } from '@/api/endpoints/ItemAddInfo';
import { postingApi } from '@/api/endpoints/posting';
import { reloadQuery } from '@/api/reloadQuery';
import type { Id } from '@/api/replies';
import { store } from '@/store/store';
import { askForTitle } from '../askForTitle';
import { choose, idOf, isEmpty, isSame } from '../attributes';
import type { AdForm } from '../createAdForm';

const { getModelByBrand } = postingApi.endpoints;

/** Loads the models of a brand; until then none can be chosen. */
export async function loadModels(form: AdForm, brandId: Id | null | undefined) {
  form.change({ models: undefined });
  const { categoryId } = form.get().step;
  const answer = await form.ask('models', async () =>
    isEmpty(brandId)
      ? { data: undefined }
      : store.dispatch(reloadQuery(getModelByBrand, { categoryId, brandId: brandId as Id })),
  );
  if (answer?.data) form.change({ models: answer.data });
}

/** Another brand needs another model. The same one changes nothing, but loads its models if they never came. */
export function chooseBrand(form: AdForm, attribute: ItemAddAttribute, id: Id | null) {
  const { values, models } = form.get();
  if (isSame(id, idOf(values.make))) {
    if (!models) loadModels(form, id);
    return;
  }
  form.setValues({ make: choose(attribute, id), model: 0 });
  loadModels(form, id);
  askForTitle(form);
}

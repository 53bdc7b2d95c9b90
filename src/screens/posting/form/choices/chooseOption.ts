import type { ItemAddAttribute } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { askForTitle } from '../askForTitle';
import { choose } from '../attributes';
import type { AdForm } from '../createAdForm';
import { loadDependentOptions } from '../loadDependentOptions';

/** Chooses an option of a list, or none if `id` is null; other rows may get new options. */
export function chooseOption(form: AdForm, attribute: ItemAddAttribute, id: Id | null) {
  loadDependentOptions(form, attribute, id);
  form.setValues({ [attribute.name]: choose(attribute, id) });
  askForTitle(form);
}

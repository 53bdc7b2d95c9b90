import { postingApi } from '@/api/endpoints/posting';
import type { ItemAddAttribute } from '@/api/endpoints/ItemAddInfo';
import { reloadQuery } from '@/api/reloadQuery';
import type { Id } from '@/api/replies';
import { store } from '@/store/store';
import {
  attributesOf,
  changeAttributes,
  type FormValues,
  idOf,
  isChosen,
  isEmpty,
  isSame,
  noChoice,
} from './attributes';
import type { AdForm, AdFormState } from './createAdForm';

/** The id by which the server says that there is no option. */
const NO_OPTION = -1;

type Chain = Record<string, [value: Id, label: string][]>;

/** The request after a choice. With `isReset`, the other choices are sent as empty. */
export function chainRequest({ info, values }: AdFormState, attribute: ItemAddAttribute, id: Id, isReset = false) {
  const [eid, params] = attribute.chain ?? [];
  const others = attributesOf(info).filter(
    (other) => other.type === 'dropdown' && !isEmpty(other.id) && !isSame(other.id, attribute.id),
  );
  const chosen = others.flatMap((other) => {
    const value = values[other.name];
    return Array.isArray(value) && isChosen(value) ? [[other.id, isReset ? '' : idOf(value)]] : [];
  });
  return {
    eid,
    cid: attribute.id,
    params: params ?? '',
    ...Object.fromEntries(chosen),
    [String(attribute.id)]: id,
    [attribute.name]: id,
    cname: attribute.name,
  };
}

/** The value after its options have changed: what is no longer offered is removed. */
function valueAfter(attribute: ItemAddAttribute, value: unknown, options: Chain[string], isReset: boolean): unknown {
  const isOffered = (id: unknown) => options.some(([optionId]) => isSame(optionId, id));
  if (attribute.type === 'multicheck') {
    return isReset || !Array.isArray(value) ? [] : value.filter(isOffered);
  }
  const id = idOf(value);
  if (isReset || (!isEmpty(id) && !isOffered(id))) return noChoice;
  const option = options.find(([optionId]) => Number(optionId) !== NO_OPTION && isSame(optionId, id));
  return option && !Array.isArray(value) ? [option[1], id] : value;
}

/**
 * Puts new options into the form; `chain` has them by attribute id. `isReset` also empties their fields, unless these
 * have changed since `before`.
 */
function withChain({ info, values, refused }: AdFormState, chain: Chain, isReset: boolean, before: FormValues) {
  if (!info) return {};
  const changed: FormValues = {};
  const nextInfo = changeAttributes(info, (attribute) => {
    const options = isEmpty(attribute.id) ? undefined : chain[String(attribute.id)];
    if (!Array.isArray(options)) return undefined;
    const held = values[attribute.name];
    const value = valueAfter(attribute, held, options, isReset && held === before[attribute.name]);
    if (value !== held) changed[attribute.name] = value;
    const offered = options.filter(([id]) => Number(id) !== NO_OPTION);
    return { data: Object.fromEntries(offered.map(([id, label]) => [label, id])) };
  });
  return {
    info: nextInfo,
    values: { ...values, ...changed },
    refused: refused.filter((name) => !(name in changed)),
  };
}

/** Loads the options that depend on a choice. Resolves once they are in the form, or the request has failed. */
export async function loadDependentOptions(form: AdForm, attribute: ItemAddAttribute, id: Id | null, isReset = false) {
  if (!attribute.chain) return;
  const { values } = form.get();
  const request = chainRequest(form.get(), attribute, id ?? '', isReset);
  const answer = await form.ask(`chain ${attribute.name}`, () =>
    store.dispatch(reloadQuery(postingApi.endpoints.getChainAttributes, request)),
  );
  if (!answer?.data) return;

  // Two choices may change the options of the same attribute: the later request wins.
  const newer = Object.entries(answer.data).filter(([id]) => (form.answered.get(id) ?? 0) < answer.requestId);
  for (const [id] of newer) form.answered.set(id, answer.requestId);
  const chain = Object.fromEntries(newer);
  form.change((state) => withChain(state, chain, isReset, values));
}

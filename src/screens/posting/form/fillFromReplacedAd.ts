import type { ItemAddAttribute, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { attributesOf, changeAttributes, findLabel, isEmpty, optionsOf } from './attributes';
import { isLocation } from './places/placeRules';

const hasOptions = ({ data }: ItemAddAttribute) => Object.keys(data ?? {}).length > 0;

/** Keeps only chosen options that this form has, too; keeps all while the form's options aren't loaded. */
function keepOffered(attribute: ItemAddAttribute, value: unknown) {
  if (!hasOptions(attribute) || attribute.type === 'contacts' || isLocation(attribute)) return value;
  const options = optionsOf(attribute);
  const isOffered = (id: unknown) => findLabel(options, id) !== undefined;
  return Array.isArray(value) ? value.filter(isOffered) : [value].find(isOffered);
}

/** Fills a form with the values of an ad from another category, where both have the same attribute. */
export function fillFromReplacedAd(info: ItemAddInfo, ad: ItemAddInfo): ItemAddInfo {
  const held = new Map(attributesOf(ad).map((attribute) => [attribute.name, attribute]));
  const keep = (attribute: ItemAddAttribute) => {
    const { type, value } = held.get(attribute.name) ?? {};
    return type === attribute.type ? keepOffered(attribute, value) : undefined;
  };
  const keepsMake = attributesOf(info).some((attribute) => attribute.name === 'make' && !isEmpty(keep(attribute)));

  return changeAttributes(info, (attribute) => {
    const { name, data } = attribute;
    const before = held.get(name);
    const value = keep(attribute);
    // Not the type of ad, which people have just chosen, nor the model of another brand.
    const isLeft = name === 'ad_type' || (name === 'model' && !keepsMake);
    if (!before || isEmpty(value) || isLeft) return undefined;
    const { valueLabel, valueStringList, formElements, inputElements } = before;
    const options = hasOptions(attribute) ? data : before.data;
    return { value, valueLabel, valueStringList, formElements, inputElements, data: options };
  });
}

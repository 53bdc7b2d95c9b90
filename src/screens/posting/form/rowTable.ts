/*
 * Picks the component that draws an attribute of the ad form. The attribute's type decides, but a
 * dropdown is first looked up by its name: one called make gets BrandRow, while one with an
 * unlisted name falls back to DropdownRow. The names count for dropdowns alone, so a text
 * attribute called model still gets TextAttributeRow. Where types share a component, as number and
 * phone do, that component tells them apart by the type.
 */
import type { ComponentType } from 'react';
import type { ItemAddAttribute } from '@/api/endpoints/ItemAddInfo';
import { BrandRow } from './choices/BrandRow';
import { CheckBoxRow } from './choices/CheckBoxRow';
import { DropdownRow } from './choices/DropdownRow';
import { ModelRow } from './choices/ModelRow';
import { MultiCheckRow } from './choices/MultiCheckRow';
import { RadioGroupRow } from './choices/RadioGroupRow';
import { ContactsRow } from './contacts/ContactsRow';
import { DocumentRow } from './photos/DocumentRow';
import { PhotosRow } from './photos/PhotosRow';
import { AddressRow } from './places/AddressRow';
import { LocationRow } from './places/LocationRow';
import type { RowProps } from './RowProps';
import { CadastralRow } from './texts/CadastralRow';
import { LongTextRow } from './texts/LongTextRow';
import { PriceRow } from './texts/PriceRow';
import { TextAttributeRow } from './texts/TextAttributeRow';
import { CarRegistrationRow } from './vehicle/CarRegistrationRow';
import { CompatibleCarsRow } from './vehicle/CompatibleCarsRow';
import { PartNumberRow } from './vehicle/PartNumberRow';

/**
 * Partial makes a lookup by an unlisted key possibly undefined for the type checker, so whoever
 * calls rowOf has to handle an attribute without a row.
 */
type Rows = Partial<Record<string, ComponentType<RowProps>>>;

/** By the attribute's type. */
const rows: Rows = {
  dropdown: DropdownRow,
  radiogroup: RadioGroupRow,
  checkbox: CheckBoxRow,
  multicheck: MultiCheckRow,
  text: TextAttributeRow,
  number: TextAttributeRow,
  phone: TextAttributeRow,
  price: PriceRow,
  textarea: LongTextRow,
  cadastral: CadastralRow,
  photos: PhotosRow,
  document: DocumentRow,
  address: AddressRow,
  contacts: ContactsRow,
  carreg: CarRegistrationRow,
  autopartnum: PartNumberRow,
  carpartscompat: CompatibleCarsRow,
};

/** Dropdowns with a row of their own, by attribute name. */
const dropdowns: Rows = { location: LocationRow, service_area: LocationRow, make: BrandRow, model: ModelRow };

/** Attributes of a type that isn't known here have no row. */
export const rowOf = ({ type, name }: ItemAddAttribute) => (type === 'dropdown' && dropdowns[name]) || rows[type];

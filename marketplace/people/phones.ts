import { ContactType } from '../../src/api/endpoints/ContactsData';
import { digitsOf } from '../../src/common/phoneNumbers';
import type { Contact } from '../common/state';

const codes = ['+374', '+995', '+7', '+1'];

/** Splits a number as contacts store it. Up to eight digits are taken as an Armenian number. */
export function readNumber(written: string): Pick<Contact, 'country_code' | 'contact'> {
  const digits = digitsOf(written).replace(/^0+/, '');
  const full = `+${digits.length > 8 ? '' : '374'}${digits}`;
  const code = codes.find((start) => full.startsWith(start));
  return {
    country_code: code,
    contact: full.slice(code?.length).replace(/^(\d{2,3})(\d{2,3})(..)(..)$/, '$1 $2-$3-$4'),
  };
}

/** A number in international form: "+37491234567". */
export const numberOf = ({ country_code: code = '', contact }: Pick<Contact, 'country_code' | 'contact'>) =>
  `+${digitsOf(`${code}${contact}`)}`;

/** The confirmed phone numbers of an account. Sign-in codes are sent to the first one. */
export const phonesOf = ({ contacts }: { contacts: Contact[] }) =>
  contacts.filter(({ type }) => type === ContactType.PHONE).map(numberOf);

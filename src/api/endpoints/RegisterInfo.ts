/*
 * Types a reply whose one member, a list of countries, may be absent.
 */
import type { CountryOption } from '@/common/CountryOption';

export type RegisterInfo = { countryList?: CountryOption[] };

/*
 * Gives components both payment functions in one object that stays the same between renders.
 */
import { idramPay, telcellPay } from './payByApp';

const operations = { idramPay, telcellPay };

/** Opens payment apps. */
export const usePaymentHook = () => operations;

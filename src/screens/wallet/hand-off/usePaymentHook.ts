import { idramPay, telcellPay } from './payByApp';
import { setupPaymentRedirect } from './setupPaymentRedirect';

const operations = { idramPay, telcellPay, setupPaymentRedirect };

/** The one way to pay through an outside app, and to notice that people are back from it. */
export const usePaymentHook = () => operations;

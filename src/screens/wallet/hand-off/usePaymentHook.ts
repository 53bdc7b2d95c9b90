import { idramPay, telcellPay } from './payByApp';
import { setupPaymentRedirect } from './setupPaymentRedirect';

const operations = { idramPay, telcellPay, setupPaymentRedirect };

/** Opens payment apps, and notices when people are back from them. */
export const usePaymentHook = () => operations;

/** `balance` is a text ready to be shown. */
export type WalletInfo = { balance?: string; number?: string };

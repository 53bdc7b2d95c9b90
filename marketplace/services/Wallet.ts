import { type Call, number, page, type Service, text, type Texts } from '../common/call';
import type { Account, Operation, State } from '../common/state';
import { zone } from '../common/time';
import { money } from '../common/written';
import { me, signedOut } from '../people/me';
import { topUp } from '../seed/wallet';

const texts = {
  noFunds: [
    'There is not enough money in your wallet',
    'В вашем кошельке недостаточно средств',
    'Ձեր դրամապանակում բավարար միջոցներ չկան',
  ],
  newPrice: ['The price has changed', 'Цена изменилась', 'Գինը փոխվել է'],
  noReceipt: ['This receipt is no longer kept', 'Этот чек больше не хранится', 'Այս կտրոնն այլևս չի պահվում'],
  receipt: ['Electronic receipt', 'Электронный чек', 'Էլեկտրոնային կտրոն'],
  paidBy: ['Paid by', 'Оплачено через', 'Վճարման եղանակ'],
  total: ['Total', 'Итого', 'Ընդամենը'],
  date: ['Date', 'Дата', 'Ամսաթիվ'],
} as const;

const dates = new Intl.DateTimeFormat('ru', { ...zone, dateStyle: 'short', timeStyle: 'short' });
const dateOf = ({ time }: Operation) => dates.format(time);

function book({ wallet }: Account, operation: Omit<Operation, 'id' | 'time'>) {
  const id = Math.max(10_000, ...wallet.operations.map((known) => known.id)) + 1;
  wallet.operations.unshift({ id, time: Date.now(), ...operation });
  wallet.balance += operation.amount;
}

/** Charges the caller's wallet; returns the error if it holds too little. */
export function charge(call: Call, price: number, what: Texts, title?: string | Texts) {
  const account = me(call);
  if (!account) return call.say(signedOut);
  if (account.wallet.balance < price) return call.say(texts.noFunds);
  book(account, { amount: -price, what, title });
  return undefined;
}

/** Prices are remembered for each session, since another phone may show an older one. */
const priceKey = ({ token }: Call, what: string) => `${what} ${token}`;

/** For prices that change with time: remembers the one that this device shows, and returns it. */
export function rememberPrice(call: Call, what: string, price: number) {
  const account = me(call);
  if (account) account.shownPrices = { ...account.shownPrices, [priceKey(call, what)]: price };
  return price;
}

/** The error if the price has changed since this device showed it. */
export function findNewPrice(call: Call, what: string, price: number) {
  const shown = me(call)?.shownPrices?.[priceKey(call, what)];
  return shown === undefined || shown === price ? undefined : call.say(texts.newPrice);
}

/** Credits a payment to the account whose id is in the transaction id. Each payment counts once. */
export function receivePayment({ accounts, paid }: State, transactionId: string, amount: number, method: string) {
  const account = accounts.get(Number(transactionId.split('-')[1]));
  if (!account || paid.has(transactionId)) return;
  paid.add(transactionId);
  book(account, { amount, what: topUp, method, hasReceipt: true });
}

/** Creates a method for a page of the caller's operations: `isMeant` selects them, `draw` adds fields. */
const list =
  (isMeant: (operation: Operation) => unknown, draw: (operation: Operation) => object): Service[string] =>
  (call) => {
    const account = me(call);
    if (!account) return { logout: 1 };
    const shown = page(call, account.wallet.operations.filter(isMeant));
    const rows = shown.list.map((operation) => ({
      id: operation.id,
      date: dateOf(operation),
      payment_type: call.say(operation.what),
      title: operation.title && call.say(operation.title),
      ...draw(operation),
    }));
    return { ...shown, list: rows };
  };

/** The part of the service User that is about an account's wallet. */
export const Wallet: Service = {
  getWalletInfo(call) {
    const account = me(call);
    return account ? { balance: money(account.wallet.balance), number: account.wallet.number } : { logout: 1 };
  },

  getPayments: list(
    ({ method }) => method,
    ({ id, amount, method, hasReceipt }) => ({
      amount: money(amount),
      payment_method: method,
      has_receipt: !!hasReceipt,
      receipt_id: hasReceipt ? id : undefined,
    }),
  ),

  getWalletLog: list(
    () => true,
    ({ amount }) => ({ amount: `${amount > 0 ? '+' : '−'}${money(Math.abs(amount))}` }),
  ),

  createTelcellBill(call) {
    if (!me(call)) return call.say(signedOut);
    const invoiceId = 70_000_001 + call.state.telcellBills.size;
    const bill = { transactionId: text(call, 'transactionId'), amount: number(call, 'amount') };
    call.state.telcellBills.set(invoiceId, bill);
    return invoiceId;
  },
};

/** Electronic receipts. */
export const Ehdm: Service = {
  getReceipt(call) {
    const paid = me(call)?.wallet.operations.find(
      ({ id, hasReceipt }) => hasReceipt && id === number(call, 'receiptId'),
    );
    if (!paid) return { errorMessage: call.say(texts.noReceipt) };
    const line = { name: '-', value: '-' };
    return {
      title: call.say(texts.receipt),
      receipt_rows: [
        { name: call.say(texts.date), value: dateOf(paid) },
        { name: call.say(texts.paidBy), value: paid.method },
        line,
        { name: call.say(paid.what), value: money(paid.amount) },
        line,
        { name: call.say(texts.total), value: money(paid.amount) },
      ],
    };
  },
};

/** The sample purchase on the app's page of components. */
export const Kit: Service = {
  buy(call) {
    const refusal = charge(call, number(call, 'price'), ['Sample', 'Образец', 'Նմուշ']);
    return refusal ? { error_msg: refusal } : { ok: 1 };
  },
};

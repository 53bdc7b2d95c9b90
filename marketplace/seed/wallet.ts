/*
 * Makes up a wallet whose history adds up to its balance. Accounts with a balance get 48 rounds of
 * a top-up and a purchase, 15 days apart, which is about two years; others get no operations.
 * Operations run from the newest to the oldest.
 */
import type { Texts } from '../common/call';
import { seeded } from '../common/random';
import type { Operation, Wallet } from '../common/state';
import { DAY_IN_MS } from '../common/time';

export const topUp: Texts = ['Wallet top-up', 'Пополнение кошелька', 'Դրամապանակի համալրում'];
const bonus: Texts = ['Bonus', 'Бонус', 'Բոնուս'];
const BONUS = 100;

const services: [Texts, number][] = [
  [['Top of the list', 'Размещение вверху списка', 'Տեղադրում վերևում'], 1000],
  [['Homepage placement', 'Размещение на главной странице', 'Տեղադրում գլխավոր էջում'], 2200],
  [['Ad renewal', 'Обновление объявления', 'Հայտարարության թարմացում'], 300],
  [['Urgent label', 'Метка «Срочно»', '«Շտապ» պիտակ'], 700],
];
/**
 * With `undefined` drawn, a purchase has no title.
 */
const things = ['Tavra Vento, 2018', 'Pixa 8, 128 GB', 'Զույգ աթոռ', 'Велосипед горный', undefined];
const methods = ['Idram', 'Telcell', 'EasyPay'];

/** The balances of the accounts with two years of payments, by id. All others start with an empty wallet. */
const balances: Record<number, number> = { 1: 1500, 2: 25_000, 3: 60_000 };

export function createWallet(id: number): Wallet {
  // One generator serves all draws, so an added or moved draw changes those after it.
  const random = seeded(`wallet${id}`);
  const balance = balances[id] ?? 0;
  const payments = balance ? 48 : 0;
  const operations = Array.from({ length: payments }, (_, i): Operation[] => {
    const time = Date.now() - (i + 1) * 15 * DAY_IN_MS - random.between(0, DAY_IN_MS);
    const [what, price] = random.pick(services);
    // A bonus covers part of the price: for 300, a top-up of 200 and a bonus of 100. The last
    // round, i = 47, has none and also brings in the balance.
    const hasBonus = i % 6 === 0;
    // Everything was spent again, except the current balance.
    const amount = price + (i === payments - 1 ? balance : 0) - (hasBonus ? BONUS : 0);
    const method = random.pick(methods);
    const paid = { id: 9000 - i * 10, time, amount, what: topUp, method, hasReceipt: i % 3 !== 2 };
    // A day after its top-up, yet still in the past, as even the newest round began 15 days ago.
    const spent = { id: paid.id + 1, time: time + DAY_IN_MS, amount: -price, what, title: random.pick(things) };
    return hasBonus ? [spent, { id: paid.id, time, amount: BONUS, what: bonus }, paid] : [spent, paid];
  }).flat();
  return { number: String(id), balance, operations };
}

import type { Texts } from '../call';
import { seeded } from '../random';
import { DAY_IN_MS } from '../time';

export type Operation = {
  /** A top-up and the bonus that came with it share one. */
  id: number;
  /** In milliseconds. */
  time: number;
  /** In dram; what was spent is below zero. */
  amount: number;
  what: Texts;
  title?: string | Texts;
  /** How it was paid, for money from outside. */
  method?: string;
  hasReceipt?: boolean;
};

export type Wallet = {
  number: string;
  balance: number;
  /** The newest first. */
  operations: Operation[];
};

export const topUp: Texts = ['Wallet top-up', 'Пополнение кошелька', 'Դրամապանակի համալրում'];
const bonus: Texts = ['Bonus', 'Бонус', 'Բոնուս'];

const services: [Texts, number][] = [
  [['Top of the list', 'Вверх списка', 'Տեղադրում վերևում'], 1500],
  [['Homepage placement', 'Размещение на главной странице', 'Տեղադրում գլխավոր էջում'], 3000],
  [['Ad renewal', 'Обновление объявления', 'Հայտարարության թարմացում'], 300],
  [['Urgent label', 'Метка «Срочно»', '«Շտապ» պիտակ'], 700],
];
const things = ['Toyota Camry 2018', 'iPhone 13, 128 GB', 'Զույգ աթոռ', 'Велосипед горный', undefined];
const methods = ['Idram', 'Telcell', 'EasyPay'];

/** Those who have topped up and spent for two years, by id; everybody else starts with an empty wallet. */
const balances: Record<number, number> = { 1: 1500, 2: 25_000, 3: 60_000 };

export function createWallet(id: number): Wallet {
  const random = seeded(`wallet${id}`);
  const operations = Array.from({ length: id in balances ? 48 : 0 }, (_, i): Operation[] => {
    const time = Date.now() - (i + 1) * 15 * DAY_IN_MS - random.between(0, DAY_IN_MS);
    const amount = random.between(2, 20) * 500;
    const method = random.pick(methods);
    const paid = { id: 9000 - i * 10, time, amount, what: topUp, method, hasReceipt: i % 3 !== 2 };
    const [what, price] = random.pick(services);
    const spent = { id: paid.id + 1, time: time + DAY_IN_MS, amount: -price, what, title: random.pick(things) };
    return i % 6 ? [spent, paid] : [spent, { id: paid.id, time, amount: 200, what: bonus }, paid];
  }).flat();
  return { number: String(id), balance: balances[id] ?? 0, operations };
}

import { number, type Service } from '../call';
import { categoryById } from '../seed/categories';

/** Dram by the number of days. */
const combos = {
  top_boost: { title: ['Top', 'Топ', 'Թոփ'], prices: { 3: 500, 7: 800, 14: 1400 }, discount: '10' },
  full_boost: { title: ['Full', 'Полный', 'Լրիվ'], prices: { 3: 900, 7: 1500, 14: 2600 }, discount: '15' },
  ultimate_boost: {
    title: ['Ultimate', 'Максимум', 'Առավելագույն'],
    prices: { 3: 1400, 7: 2400, 14: 4200 },
    discount: '20',
  },
} as const;

/** What is offered together with a new ad. */
export const Combos = {
  Category: {
    isPromotionComboEnabled: (call) => ({ isEnabled: !!categoryById.get(number(call, 'categoryId'))?.hasCombos }),
  },
  Item: {
    getPromotionComboInfo: ({ say }) => ({
      ...Object.fromEntries(
        Object.entries(combos).map(([plan, { title, prices, discount }]) => [
          plan,
          { name: say(title), discount, ...prices },
        ]),
      ),
      info: { combo_offer: 1 },
      label_info: { text: say(['Urgent', 'Срочно', 'Շտապ']), color: '#FFFFFF', bg: '#F83843' },
    }),
  },
} satisfies Record<string, Service>;

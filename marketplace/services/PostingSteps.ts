/*
 * Tells the app whether a category offers promotion packages with a new ad, and lists them by
 * plan.
 */
import { categoryById } from '../catalogue/categories';
import { combos } from '../catalogue/promotion';
import { number, type Service } from '../common/call';

/** The packages of promotion that are offered with a new ad. */
export const Combos = {
  Category: {
    // An unknown category gives `false`, as does one without the flag.
    isPromotionComboEnabled: (call) => ({ isEnabled: !!categoryById.get(number(call, 'categoryId'))?.hasCombos }),
  },
  Item: {
    // `prices` is spread in, so its keys sit beside `name` and `discount`.
    getPromotionComboInfo: ({ say }) => ({
      ...Object.fromEntries(
        combos.map(({ plan, title, prices, discount }) => [plan, { name: say(title), discount, ...prices }]),
      ),
      info: { combo_offer: 1 },
      label_info: { text: say(['Urgent', 'Срочно', 'Շտապ']), color: '#FFFFFF', bg: '#F83843' },
    }),
  },
} satisfies Record<string, Service>;

/*
 * Builds the directory of businesses: it narrows them by category, then by name, turns the rest
 * into cards with their numbers of ads and followers, and returns one page of them. The list of
 * top categories beside it ignores both filters.
 */
import { forSearch } from '../../src/common/forSearch';
import { adsOf } from '../ads/cards';
import { categories, withChildren } from '../catalogue/categories';
import { page, type Service, text } from '../common/call';
import { businessesIn, followersOf, userCard } from '../people/userCard';

const adsLine = ['Ads', 'Объявления', 'Հայտարարություններ'] as const;
const followersLine = ['Followers', 'Подписчики', 'Հետևորդներ'] as const;

export const Business: Service = {
  /** `q` searches the names, `c` keeps the businesses with ads in a category. */
  getDirectory(call) {
    const { say, state } = call;
    const businesses = businessesIn(state);
    // Keeps a business if at least one of its ads lies in the category's subtree. The category
    // list uses the length of this result, so its numbers count businesses, not ads.
    const inCategory = (categoryId: number) => {
      const ids = new Set(withChildren(categoryId));
      return businesses.filter(({ id }) => adsOf(call, id).some((ad) => ids.has(ad.categoryId)));
    };
    const wanted = forSearch(text(call, 'q'));
    // A missing or non-numeric `c` gives 0 or NaN, neither of which is above 0, so no category
    // filter applies.
    const category = Number(text(call, 'c'));
    const rows = (category > 0 ? inCategory(category) : businesses)
      .filter(({ name }) => forSearch(say(name)).includes(wanted))
      .map((person) => ({
        ...userCard(call, person),
        description: say(person.about ?? ''),
        num_ads: `${say(adsLine)}: ${adsOf(call, person.id).length}`,
        num_followers: `${say(followersLine)}: ${followersOf(call, person)}`,
      }));
    return {
      // Small pages, so that the few businesses fill more than one.
      ...page(call, rows, 5),
      categoryList: Object.fromEntries(
        categories
          .filter(({ parent }) => !parent)
          .map(({ id, title }) => [say(title), { id, ads_count: inCategory(id).length }]),
      ),
    };
  },
};

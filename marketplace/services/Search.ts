/*
 * Answers the search box while somebody types. The text is split into words, and the same test,
 * `isMeant`, is run on categories, brands, sellers and ad titles; the matches are joined into one
 * flat list. The number `type` tells the entries apart, including the headings, which have the
 * type 1. It only reads the state.
 */
import type { SearchEntry } from '@/api/endpoints/SearchEntry';
import { carBrands } from '../catalogue/brands';
import { categories, categoryById } from '../catalogue/categories';
import { type Service, text } from '../common/call';
import { pictureOf } from '../people/userCard';
import { filterAds, wordsOf, wordsSought } from '../search/filterAds';

const popular = ['Tavra', 'Pixa', 'Lumo X3 Pro'];

export const Search: Service = {
  /** Suggestions for a typed text: categories, brands, queries, then sellers. Without a text, popular searches. */
  autocomplete(call): SearchEntry[] {
    const { say, state, origin } = call;
    // The space in front ties a match to the start of a word: a typed word 'gar' becomes ' gar',
    // which is in ' garden tools' but not in ' cigar box'.
    const typed = wordsSought(text(call, 'term')).map((word) => ` ${word}`);
    const icon = `${origin}/icons/search.svg`;
    if (!typed.length) {
      return [
        { type: 1, label: say(['Popular searches', 'Популярные запросы', 'Հաճախ որոնվող']) },
        ...popular.map((label) => ({ type: 0, label, value: label, c: '-1', m_img: icon, norec: 1 })),
      ];
    }

    /** Whether each typed word begins a word of the title, in any language. */
    const isMeant = (title: string | readonly string[]) => {
      // Joins the title in all its languages into one text with a space before each word, so typed
      // words may match in different languages and in any order.
      const words = ` ${wordsOf([title].flat().join(' ')).join(' ')}`;
      return typed.every((word) => words.includes(word));
    };
    const titleOf = (id: number) => say(categoryById.get(id)?.title ?? '');

    const found = categories.filter(({ title }) => isMeant(title));
    // Taken from all matching categories, before the list of categories is cut to four below.
    // Categories without sub types add nothing.
    const kinds = found.flatMap(({ id, title, subTypes = [] }) =>
      subTypes.map((kind) => ({ type: 5, label: `${say(title)}, ${say(kind.title).toLowerCase()}`, id, sid: kind.id })),
    );
    const brands = carBrands.filter(({ title }) => isMeant(title));
    const sellers = [...state.accounts.values()]
      .filter(({ name, isDeleted }) => !isDeleted && isMeant(name))
      .slice(0, 3);
    /** A title without the year of a car or the size of a home, which follow a comma. */
    const nameIn = (title: string) => title.split(',')[0];
    // The short title is suggested if it already contains what was typed. For 'Pixa 8, 2019' and
    // 'Pixa 8, 2021' the text 'pixa' gives 'Pixa 8' twice, which the Set below merges, while
    // '2019' needs the part after the comma and gives the full title.
    const titles = filterAds(state, {})
      .filter(({ title }) => isMeant(title))
      .map(({ title }) => (isMeant(title.map(nameIn)) ? nameIn(say(title)) : say(title)));

    // The order here is the order on the screen, and each group but the brands has a limit, so one
    // large group can't push out the rest. Duplicate titles are removed before the cut to six, or
    // repeats would use up the places. The heading for sellers is added only if there are some.
    return [
      ...found.slice(0, 4).map(({ id, title, parent }) => ({
        type: 3,
        label: say(title),
        ...(parent && { sub: titleOf(parent) }),
        id,
      })),
      ...kinds.slice(0, 3),
      ...brands.map(({ id, title }) => ({ type: 4, label: title, sub: titleOf(12), id: 12, bid: id })),
      ...[...new Set(titles)].slice(0, 6).map((label) => ({ type: 0, label, value: label, c: '-1', m_img: icon })),
      ...(sellers.length ? [{ type: 1, label: say(['Sellers', 'Продавцы', 'Վաճառողներ']) }] : []),
      ...sellers.map((person) => ({ type: 2, label: say(person.name), id: person.id, img: pictureOf(call, person) })),
    ];
  },
};

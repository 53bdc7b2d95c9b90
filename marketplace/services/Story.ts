/*
 * Builds the reply for a story's page: a header that all stories share, then a body that depends
 * on which property the story has. An article brings text and pictures, a category brings one list
 * of ads, and the rest bring a tab with a shorter list for each section.
 */
import { adCard } from '../ads/cards';
import { stories } from '../catalogue/stories';
import { type Call, type Service, text } from '../common/call';
import { photo } from '../common/written';
import { filterAds, sortAds } from '../search/filterAds';

const gone = ['This story has ended', 'Эта история завершена', 'Այս պատմությունն ավարտվել է'] as const;

/** The newest ads of a category. */
const adsOf = (call: Call, category: number, count: number) =>
  sortAds(filterAds(call.state, { c: String(category) }))
    .slice(0, count)
    .map((ad) => adCard(call, ad));

export const Story: Service = {
  getData(call) {
    const story = stories[text(call, 'id')];
    if (!story) return { message: call.say(gone) };
    const { title, body, cover, colours } = story;
    const header = {
      header_title: call.say(title),
      header_body: body && call.say(body),
      header_text_color: colours.text,
      header_background_color: colours.background,
      cover_url: cover && photo(call, cover),
    };

    if ('article' in story) {
      // The app gets the pictures as numbered fields, not as a list: two of them become
      // `article_image_1` and `article_image_2`.
      const pictures = story.pictures.map((drawing, i) => [`article_image_${i + 1}`, photo(call, drawing)]);
      return { ...header, has_collection: 0, article: call.say(story.article), ...Object.fromEntries(pictures) };
    }
    if ('category' in story) {
      return { ...header, has_collection: 1, list_type: 0, list: adsOf(call, story.category, 24) };
    }
    // Whatever is neither an article nor a category is taken to have sections, so a new kind of
    // story needs its own branch above.
    return {
      ...header,
      has_collection: 1,
      list_type: 1,
      show_tabs: 1,
      tabs: story.sections.map((section) => call.say(section.title)),
      tab_background_color: '#744BF0',
      tab_text_color: '#FFFFFF',
      list: story.sections.map((section) => ({
        key: `c${section.category}`,
        title: call.say(section.title),
        data: adsOf(call, section.category, 6),
      })),
    };
  },
};

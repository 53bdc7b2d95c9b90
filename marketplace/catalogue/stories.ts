/*
 * Holds the stories that tiles open, as data in three shapes on a common base. No field names the
 * shape: code has to tell it from whether `article`, `category` or `sections` is present. The keys
 * are the tiles' ids, and an id that isn't listed, such as 2, gives undefined although the type
 * promises a story.
 */
import type { Texts } from '../common/call';

/**
 * Each story names both colours, so that its text stays readable on its own background: dark on
 * pale, or white on dark.
 */
type Colours = { text: string; background: string };
/**
 * What every shape has. In an article, the marks [image1] and [image2] count from 1 and there are
 * as many as `pictures`; keep them the same in all three languages.
 */
type Base = { title: Texts; body?: Texts; cover?: string; colours: Colours };

/** An article, a grid of one category's ads, or sections of several categories with a tab for each. */
export type Story = Base &
  ({ article: Texts; pictures: string[] } | { category: number } | { sections: { title: Texts; category: number }[] });

/** By the id of the tile that opens it. */
export const stories: Record<string, Story> = {
  1: {
    title: ['How to sell faster', 'Как продать быстрее', 'Ինչպես արագ վաճառել'],
    body: [
      'Four things that buyers look at first',
      'Четыре вещи, на которые покупатели смотрят сначала',
      'Չորս բան, որոնց գնորդներն ուշադրություն են դարձնում',
    ],
    cover: 'phone/story',
    colours: { text: '#131315', background: '#E1EFFF' },
    pictures: ['room/story-light', 'phone/story-price'],
    article: [
      '*Good photos\n^By daylight, from all sides\n[image1]\nAds with five photos or more are opened twice as often.\n*A fair price\n[image2]\nLook at similar ads before you name yours.\n\nAnswer calls and messages on the same day.',
      '*Хорошие фото\n^При дневном свете, со всех сторон\n[image1]\nОбъявления с пятью и более фото открывают вдвое чаще.\n*Честная цена\n[image2]\nПосмотрите похожие объявления, прежде чем назвать свою.\n\nОтвечайте на звонки и сообщения в тот же день.',
      '*Լավ լուսանկարներ\n^Ցերեկային լույսի տակ, բոլոր կողմերից\n[image1]\nՀինգ և ավելի լուսանկարով հայտարարությունները բացում են երկու անգամ հաճախ։\n*Արդար գին\n[image2]\nՆախքան գին նշելը դիտեք նմանատիպ հայտարարությունները։\n\nԶանգերին և նամակներին պատասխանեք նույն օրը։',
    ],
  },
  3: {
    title: ['Buying a home', 'Покупка жилья', 'Բնակարանի գնում'],
    cover: 'house/story',
    colours: { text: '#FFFFFF', background: '#12343B' },
    category: 211,
  },
  4: {
    title: ['New on Kelvo', 'Новое на Kelvo', 'Նորույթներ Kelvo-ում'],
    body: ['Fresh ads of the week', 'Свежие объявления недели', 'Շաբաթվա թարմ հայտարարությունները'],
    colours: { text: '#131315', background: '#F0ECFF' },
    sections: [
      { title: ['Cars', 'Автомобили', 'Ավտոմեքենաներ'], category: 12 },
      { title: ['Electronics', 'Электроника', 'Էլեկտրոնիկա'], category: 30 },
      { title: ['For the home', 'Для дома', 'Տան համար'], category: 40 },
    ],
  },
};

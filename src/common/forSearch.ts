/**
 * A text as searches compare it, in small letters. Many write «Երեւան» or «ԵՐԵՎԱՆ» for «Երևան», and "черный" for
 * "чёрный". What is typed half finds it, too.
 */
export const forSearch = (text: string) => text.toLowerCase().replaceAll('ё', 'е').replace(/և|եւ/g, 'եվ');

/**
 * A text as searches compare it, in small letters. Many write «Երեւան» or «ԵՐԵՎԱՆ» for «Երևան», and "черный" for
 * "чёрный"; a Turkish keyboard begins "Isuzu" with «İ», of which a dot stays. Phones put a blank after each word that they
 * suggest. What is typed half finds it, too.
 */
export const forSearch = (text: string) =>
  text.trim().toLowerCase().replaceAll('\u0307', '').replaceAll('ё', 'е').replace(/և|եւ/g, 'եվ');

type ArticleBlock = {
  /** A "plain" body is one text that isn't laid out. */
  type: 'title' | 'subtitle' | 'paragraph' | 'plain';
  text: string;
};

type ArticlePicture = { type: 'picture'; number: string };

/** Reads the body of an article: a line is a block, and its first character tells which kind. */
export function parseBody(article: string): (ArticleBlock | ArticlePicture)[] {
  if (!article.includes('\n')) return [{ type: 'plain', text: article }];
  return article
    .trim()
    .split('\n')
    .map((row) => {
      const line = row.trim();
      if (line.startsWith('*')) return { type: 'title', text: line.slice(1) };
      if (line.startsWith('^')) return { type: 'subtitle', text: line.slice(1) };
      if (line.startsWith('[image')) return { type: 'picture', number: line.split(',')[0].charAt(6) };
      return { type: 'paragraph', text: line };
    });
}

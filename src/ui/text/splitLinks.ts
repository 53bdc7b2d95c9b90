export type TextPart = { text: string; kind: 'text' | 'url' | 'email' };

const email = String.raw`[\w.+-]+@[a-z\d-]+(?:\.[a-z\d-]+)*\.[a-z]{2,}`;
const url = String.raw`(?:https?:\/\/)?(?:[a-z\d][a-z\d-]*\.)+[a-z]{2,}(?::\d+)?(?:[/?#]\S*)?|https?:\/\/\S+`;
const links = new RegExp(`(?<![\\w.@+-])(?:(${email})|${url})`, 'gi');

/** Punctuation that belongs to the sentence, not to the address, including the Armenian full stop. */
const trailing = /[.,;:!?)\]}'"»”’։՝…-]+$/;

/** Cuts a text into plain parts, web addresses and e-mail addresses. Together they are the whole text. */
export function splitLinks(text: string): TextPart[] {
  const parts: TextPart[] = [];
  let end = 0;

  for (const match of text.matchAll(links)) {
    const found = match[0].replace(trailing, '');
    if (match.index > end) parts.push({ text: text.slice(end, match.index), kind: 'text' });
    parts.push({ text: found, kind: match[1] ? 'email' : 'url' });
    end = match.index + found.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end), kind: 'text' });
  return parts;
}

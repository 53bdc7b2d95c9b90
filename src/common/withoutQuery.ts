/** A text with the query of every address in it cut off: queries carry tokens, passwords and codes. */
export const withoutQuery = (text: string) => text.replace(/([^\s"'?]*\/[^\s"'?]*)\?[^\s"]*/g, '$1');

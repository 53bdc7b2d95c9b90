/** Rules for the whole page, which react-native-web has no place for. */
export function addStyles(rules: string) {
  const style = document.createElement('style');
  style.textContent = rules;
  document.head.append(style);
}

/** Adds CSS rules for the whole page, which react-native-web can't do. */
export function addStyles(rules: string) {
  const style = document.createElement('style');
  style.textContent = rules;
  document.head.append(style);
}

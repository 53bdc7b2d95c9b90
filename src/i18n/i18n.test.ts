/*
 * Checks the text tables and the shared i18n instance: placeholders agree with the English ones,
 * lookups give the expected text or the key itself, and values go in literally. The language is
 * state of that one instance, so each lookup sets it first.
 */
import { am } from './am';
import { en } from './en';
import i18n from './i18n';
import { ru } from './ru';

/**
 * The promise isn't awaited: the tables are already in memory, so `t` uses the new language at
 * once.
 */
const inLanguage = (language: string, key: string) => {
  i18n.changeLanguage(language);
  return i18n.t(key);
};

/** Both "{{name}}", which `t` fills in, and "{NAME}", which screens replace. */
const placeholders = (text: unknown) => (typeof text === 'string' ? (text.match(/\{+\w+\}+/g) ?? []).sort() : []);

test('a text has the same placeholders in every language', () => {
  const english: Record<string, unknown> = en.translation;
  for (const table of [am, ru]) {
    for (const [key, text] of Object.entries(table.translation)) {
      // Only the English text also has a placeholder for the date.
      if (key === 'ad_is_available_for' || !(key in english)) continue;
      // The key is on both sides so that a failure names the text.
      expect([key, placeholders(text)]).toEqual([key, placeholders(english[key])]);
    }
  }
});

// Keys without a text must come back unchanged, even with i18next's own syntax in them, such as
// ":" or "$t(save)".
test.each([
  ['en', 'login_with_prefix', ''],
  ['ru', 'verification_with_prefix', ''],
  ['am', 'login_with_prefix', '-ով'],
  ['en', 'company_verification_benefits.legal_address', 'Its legal address'],
  ['ru', 'business_benefit1', 'business_benefit1'],
  ['en', 'restore_password_description', 'restore_password_description'],
  ['am', 'Telcell', 'Telcell'],
  ['en', 'a:b', 'a:b'],
  ['en', 'New Email - Wrong. {{x}} $t(save)', 'New Email - Wrong. {{x}} $t(save)'],
])('in %s, "%s" shows as "%s"', (language, key, shown) => {
  expect(inLanguage(language, key)).toBe(shown);
});

test('a value goes in as it is', () => {
  i18n.changeLanguage('en');
  expect(i18n.t('later_at', { date: '<1 May> & $t(save)' })).toBe('Later: <1 May> & $t(save)');
});

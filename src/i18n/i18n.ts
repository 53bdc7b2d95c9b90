import i18n from 'i18next';
import { initReactI18next } from 'react-i18next';
import { am } from './am';
import { en } from './en';
import { ru } from './ru';

// eslint-disable-next-line import/no-named-as-default-member -- the library's one shared instance is meant
i18n.use(initReactI18next).init({
  // Getters, so that a table is only read when its language is used: most people only ever see one.
  resources: {
    get am() {
      return am;
    },
    get en() {
      return en;
    },
    get ru() {
      return ru;
    },
  },
  lng: 'en',
  fallbackLng: false,
  initAsync: false,
  interpolation: { escapeValue: false },
  // Screens also look up texts that aren't keys, such as the server's; they come back unchanged, whatever they contain.
  nsSeparator: false,
  parseMissingKeyHandler: (key) => key,
});

export default i18n;

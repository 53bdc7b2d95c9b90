import { useTranslation } from 'react-i18next';

/** An invisible heading: in browsers, screen readers start at the title of a new screen. */
export const HomeTitle = () => <h1 style={unseen}>{useTranslation().t('home')}</h1>;

const unseen = { position: 'absolute', clipPath: 'inset(50%)', margin: 0 } as const;

import { useTranslation } from 'react-i18next';

/** For screen readers alone: a browser's begin at the title of what has opened. */
export const HomeTitle = () => <h1 style={unseen}>{useTranslation().t('home')}</h1>;

const unseen = { position: 'absolute', clipPath: 'inset(50%)', margin: 0 } as const;

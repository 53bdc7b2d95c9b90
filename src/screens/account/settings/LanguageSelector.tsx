/*
 * Offers the app's languages as tiles with flags, in the order of `languages`. A press only
 * reports the code; the mark moves when the caller passes a new `selectedLanguageId`.
 */
import type { FC } from 'react';
import type { SvgProps } from 'react-native-svg';
import { type Language, languages } from '@/i18n/languages';
import { ChoiceTile, ChoiceTiles } from './ChoiceTile';
import am from '../menu/icons/flag_am.svg';
import en from '../menu/icons/flag_en.svg';
import ru from '../menu/icons/flag_ru.svg';

/** Drawings, since some devices have no flag emojis. */
const flags: Record<Language, FC<SvgProps>> = { am, ru, en };

type LanguageSelectorProps = { onSelect: (language: Language) => void; selectedLanguageId?: string };

export const LanguageSelector = ({ onSelect, selectedLanguageId = 'am' }: LanguageSelectorProps) => (
  <ChoiceTiles>
    {languages.map(({ code, name }) => {
      // JSX needs a capitalised name to take a variable for a component.
      const Flag = flags[code];
      return (
        <ChoiceTile key={code} title={name} isSelected={code === selectedLanguageId} onPress={() => onSelect(code)}>
          <Flag width={48} height={32} />
        </ChoiceTile>
      );
    })}
  </ChoiceTiles>
);

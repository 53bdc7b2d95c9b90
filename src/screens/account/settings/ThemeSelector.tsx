/*
 * Offers the light, automatic and dark schemes as tiles, each with a round swatch. A press moves
 * the mark here first and then reports the id, so the tile doesn't wait for the parent.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { ColorScheme } from '@/store/userSlice';
import { ChoiceTile, ChoiceTiles } from './ChoiceTile';
import { ColorThemeIcon } from './ColorThemeIcon';
import { DeviceThemeIcon } from './DeviceThemeIcon';

/**
 * In the order of the tiles, which isn't that of the ids, so an index can't stand in for an id.
 */
const themes = [
  { id: 1, title: 'light_theme' },
  { id: 0, title: 'auto_theme' },
  { id: 2, title: 'dark_theme' },
] as const;

type ThemeSelectorProps = { onSelect: (theme: ColorScheme) => void; initialTheme?: ColorScheme };

/** Keeps the choice itself, so that it shows at once. */
export function ThemeSelector({ onSelect, initialTheme = 0 }: ThemeSelectorProps) {
  const { t } = useTranslation();
  // `initialTheme` counts only on mount; a later value doesn't move the mark.
  const [selected, setSelected] = useState(initialTheme);

  const select = (id: ColorScheme) => {
    setSelected(id);
    onSelect(id);
  };

  return (
    <ChoiceTiles>
      {themes.map(({ id, title }) => (
        <ChoiceTile key={id} title={t(title)} isSelected={id === selected} onPress={() => select(id)}>
          <Swatch id={id} isSelected={id === selected} />
        </ChoiceTile>
      ))}
    </ChoiceTiles>
  );
}

/** A little off the tile's own colour, so that it shows on it. */
function Swatch({ id, isSelected }: { id: ColorScheme; isSelected: boolean }) {
  // A selected tile changes its background, so the shades change with it: the dark swatch goes
  // from `#131315` to `#3D3D46`.
  const light = isSelected ? '#f4f4f4' : '#fff';
  const dark = isSelected ? '#3D3D46' : '#131315';
  return id === 0 ? (
    <DeviceThemeIcon lightColor={light} darkColor={dark} />
  ) : (
    <ColorThemeIcon color={id === 1 ? light : dark} />
  );
}

import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';

export type MenuStripChip = {
  type: 'catnav' | 'q' | 'catfilter' | 'story' | 'listitem' | 'picker' | 'rangeinput';
  /** A category, a search query, a story, or the value that the chip sets, depending on `type`. */
  id?: Id;
  title?: string;
  color?: string;
  bgcolor?: string;
  svgIcon?: string;
  svgIconDarkMode?: string;
  icon?: string;
  /** The filter that the chip sets. */
  name?: string;
  selected?: boolean | number;
  valueText?: string;
  data?: { key: Id; value: Id }[];
  /** True, or the largest number of values. */
  multi_select?: boolean | number;
  icons?: Record<string, string>;
  optionType?: string;
  showReset?: boolean | number;
  resetLabel?: string;
  name1?: string;
  name2?: string;
  /** The bounds when the server answered. The app doesn't read them: people may have changed them since. */
  value1?: Id;
  value2?: Id;
  units?: { name: string; value?: Id; data: Record<string, Id> };
};

export const menuStripChipShape: Shape<MenuStripChip> = { data: [{}], icons: {}, units: { data: {} } };

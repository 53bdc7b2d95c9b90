import type { Shape } from '@/api/fitToShape';

export type SettingsMenuRow = { key: string; title?: string };

export type SettingsMenuSection = {
  /** "support" makes the card of the support team, "settings" a card without a title. */
  key: string;
  label?: string;
  description?: string;
  actionTitle?: string;
  options?: SettingsMenuRow[];
};

export type SettingsMenuData = { screen_title?: string; list?: SettingsMenuSection[] };

export const settingsMenuShape: Shape<SettingsMenuData> = { list: [{ options: [{}] }] };

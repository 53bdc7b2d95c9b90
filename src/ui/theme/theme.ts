/*
 * Builds the light and the dark theme that React Navigation hands to the screens. Each is put
 * together from the shared colours, one palette and the same fonts, and the names that the
 * navigation library expects are filled from those colours. The light palette also sets the type
 * of the dark one, so a colour has to be added to both. The finished themes are made once, when
 * the module loads, and everything else here is derived from them or leads up to them.
 */
import type { Theme as NavigationTheme } from '@react-navigation/native';

/**
 * Colours that are the same in both themes. Palettes are spread over them, so a palette entry of
 * the same name would win.
 */
const common = {
  textButton: '#FFFFFF',
  controlWhite: '#FFFFFF',
  accentRaspberry: '#FF4174',
  accentMalachite: '#00D154',
  accentIndigo: '#B097FF',
  accentAmber: '#FFBD00',
  accentLime: '#C2F600',
  accentArgentina: '#64AEFF',
};

/**
 * The names here are the contract: `dark` and `ThemeColors` take their keys from this object.
 */
const light = {
  bgPrimary: '#FFFFFF',
  bgSecondary: '#F4F4F4',
  bgSuccess: '#E8FCF0',
  bgTop: '#FFF8E7',
  bgCopyToast: 'rgba(0, 0, 0, 0.85)',
  bgVerifiedBusiness: '#EDE8FF',
  text100: '#131315',
  text200: '#3D3D46',
  text300: '#5A5A62',
  text400: '#7A7A81',
  textDisabled: '#AFAFB3',
  textSuccess: '#02AA3E',
  textBrand: '#0078F9',
  textError: '#F83843',
  textTabSelected: '#0078F9',
  textTabUnselected: '#3D3D46',
  textInverse: '#FFFFFF',
  border100: '#E6E6E9',
  border200: '#AFAFB3',
  borderFocused: '#131315',
  borderError: '#F83843',
  borderBrand: '#0078F9',
  controlDefault: '#F4F4F4',
  controlBrand100: '#006BEC',
  controlDisabled: '#E6E6E9',
  controlTabSelected: '#DFEEFF',
  controlBrand200: '#DFEEFF',
  controlError100: '#F83843',
  controlError200: '#FFE5E6',
  controlTop: '#FFBD00',
  controlFocused: '#FFFFFF',
  opacityModal: 'rgba(0, 0, 0, 0.4)',
  opacityLabel: 'rgba(0, 0, 0, 0.8)',
  opacityPaginator: 'rgba(255, 255, 255, 0.4)',
  systemBlack: '#000000',
  argentina100: '#2E8EF6',
  argentina200: '#64AEFF',
  argentina300: '#E1EFFF',
  indigo100: '#744BF0',
  indigo200: '#A78BFF',
  indigo300: '#F0ECFF',
  bgBrand: '#EFF7FF',
  lightGreen: '#5FD866',
};

/**
 * Typed by `light`, so a missing or misspelt name doesn't compile. The values are only checked to
 * be strings, so a malformed colour would go unnoticed until it is drawn.
 */
const dark: typeof light = {
  bgPrimary: '#1C1D21',
  bgSecondary: '#131315',
  bgSuccess: '#22462A',
  bgTop: '#3F2B01',
  bgCopyToast: 'rgba(78, 78, 78, 0.85)',
  bgVerifiedBusiness: '#EDE8FF',
  text100: '#FFFFFF',
  text200: '#AFAfB3',
  text300: '#7A7A81',
  text400: '#5A5A62',
  textDisabled: '#7A7A81',
  textSuccess: '#00E85D',
  textBrand: '#1189FC',
  textError: '#FF4C56',
  textTabSelected: '#FFFFFF',
  textTabUnselected: '#FFFFFF',
  textInverse: '#131315',
  border100: '#3D3D46',
  border200: '#3D3D46',
  borderFocused: '#FFFFFF',
  borderError: '#FF4C56',
  borderBrand: '#006BEC',
  controlDefault: '#2D2F36',
  controlBrand100: '#006BEC',
  controlDisabled: '#2D2F36',
  controlTabSelected: '#006BEC',
  controlBrand200: '#00306B',
  controlError100: '#E52732',
  controlError200: '#5B0A0D',
  controlTop: '#E6AC02',
  controlFocused: '#1C1D21',
  opacityModal: 'rgba(0, 0, 0, 0.6)',
  opacityLabel: 'rgba(0, 0, 0, 0.8)',
  opacityPaginator: 'rgba(255, 255, 255, 0.4)',
  systemBlack: '#000000',
  argentina100: '#3E9AFF',
  argentina200: '#64AEFF',
  argentina300: '#172956',
  indigo100: '#744BF0',
  indigo200: '#B097FF',
  indigo300: '#241B44',
  bgBrand: '#172956',
  lightGreen: '#5FD866',
};

export type ThemeColors = typeof common & typeof light;

/** React Navigation's theme, with the app's own colours added. */
export type Theme = NavigationTheme & { colors: ThemeColors };

/** The colours that React Navigation's own headers and tabs need; they crash without them. */
const navigationColors = (colors: ThemeColors): NavigationTheme['colors'] => ({
  primary: colors.textBrand,
  background: colors.bgPrimary,
  card: colors.bgPrimary,
  text: colors.text100,
  border: colors.border100,
  notification: colors.controlError100,
});

/**
 * Each weight names its own font family as well as a `fontWeight`. Mind the names: `bold` is the
 * SemiBold family at 600, and Kelvo-Bold is `heavy`.
 */
const fonts: Theme['fonts'] = {
  regular: { fontFamily: 'Kelvo-Regular', fontWeight: '400' },
  medium: { fontFamily: 'Kelvo-Medium', fontWeight: '500' },
  bold: { fontFamily: 'Kelvo-SemiBold', fontWeight: '600' },
  heavy: { fontFamily: 'Kelvo-Bold', fontWeight: '700' },
};

const makeTheme = (isDark: boolean, palette: typeof light): Theme => {
  // `navigationColors` needs the merged set, so this comes before the theme is put together.
  const colors = { ...common, ...palette };
  // The app's colours are spread last, so one called `card` or `border`, say, would replace the
  // colour meant for React Navigation's own headers and tabs. No names clash now.
  return { dark: isDark, colors: { ...navigationColors(colors), ...colors }, fonts };
};

/**
 * Keep these as constants: `useStyles` caches styles by theme object, so a theme made anew on each
 * render would have all styles made again. `themeSection` lists this one first, which is why
 * `false`, as the number 0, finds the light entry.
 */
export const LightTheme = makeTheme(false, light);
export const DarkTheme = makeTheme(true, dark);

/** Border and background of a section's box; index it with the theme's `dark` flag as a number. */
export const themeSection = [LightTheme, DarkTheme].map(({ colors }) => ({
  borderColor: colors.border100,
  backgroundColor: colors.bgPrimary,
}));

/*
 * Joins two drawings into one icon that suits the theme.
 */
import Light from '@/img/no_ads.svg';
import Dark from '@/img/no_ads_dark.svg';
import { themedDrawing } from '@/ui/images/themedDrawing';

export const NoAdsIcon = themedDrawing(Light, Dark);

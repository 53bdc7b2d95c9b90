/*
 * Joins the light and dark favorites drawings in one themed component.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './favorite_ads.svg';
import Dark from './favorite_ads_dark.svg';

export const FavoriteAdsIcon = themedDrawing(Light, Dark);

/*
 * Pairs the drawings for an empty list of expired bundles.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './expired_bundles.svg';
import Dark from './expired_bundles_dark.svg';

export const ExpiredBundlesIcon = themedDrawing(Light, Dark);

/*
 * Pairs the drawings for an empty list of active bundles.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './active_bundles.svg';
import Dark from './active_bundles_dark.svg';

export const ActiveBundlesIcon = themedDrawing(Light, Dark);

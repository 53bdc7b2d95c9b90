/*
 * Wraps the placement pictures with outlinedDrawing once, when the module loads, so that they stay
 * the same component types from render to render.
 */
import { outlinedDrawing } from '@/ui/images/outlinedDrawing';
import InReview from './placement_in_review.svg';
import Placed from './placement_placed.svg';
import Rejected from './placement_rejected.svg';
import Warning from './placement_warning.svg';

export const HomepagePlacementInReviewIcon = outlinedDrawing(InReview);
export const HomepagePlacementRejectedIcon = outlinedDrawing(Rejected);
export const HomepagePlacementSuccessIcon = outlinedDrawing(Placed);
export const HomepagePlacementWarningIcon = outlinedDrawing(Warning);

/*
 * Wraps the three success SVGs with `outlinedDrawing`, once when the module loads, and exports the
 * resulting components.
 */
import { outlinedDrawing } from '@/ui/images/outlinedDrawing';
import AddLabel from './add_label_success.svg';
import AddToHome from './add_to_home_success.svg';
import AddToTop from './add_to_top_success.svg';

export const AddToTopSuccess = outlinedDrawing(AddToTop);
export const AddToHomeSuccess = outlinedDrawing(AddToHome);
export const AddLabelSuccess = outlinedDrawing(AddLabel);

/*
 * Joins the light and dark drawings of the imID logo into one component.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Dark from './imid_logo_dark.svg';
import Light from './imid_logo_light.svg';

export const ImIDLogoIcon = themedDrawing(Light, Dark);

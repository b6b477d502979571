import { laterPart } from '../screens/later';

/**
 * HTML written by other people, drawn as native texts and pictures. Nothing of it reaches a page as markup, and scripts
 * are left out. Its renderer is a quarter of the app's code, so it loads when the first such text shows.
 */
export const HtmlText = laterPart(() => import('./HtmlView'));

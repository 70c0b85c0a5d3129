/*
 * Builds small SVG pictures for particles and registers them by name. This happens once, while the
 * module loads, so importing the forms is enough to have them packed.
 */
import { packPictures } from '../load/pictures';
import { type Picture, pictureNamed } from '../show/picture';

function white(name: string, drawing: string): Picture {
  // Without a viewBox one unit is one pixel, so drawings must stay within 0 to 64.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64" fill="#fff">${drawing}</svg>`;
  packPictures({ [name]: { width: 64, height: 64, svg } });
  return pictureNamed(name);
}

/** Small white forms that take any colour. */
export const forms = {
  disc: white('spark-disc', '<circle cx="32" cy="32" r="30"/>'),
  paper: white('spark-paper', '<rect x="4" y="14" width="56" height="36" rx="6"/>'),
  star: white(
    'spark-star',
    '<path d="M32 6l8 17 18 2-13 13 3 18-16-9-16 9 3-18L6 25l18-2z" stroke="#fff" stroke-width="6" stroke-linejoin="round"/>',
  ),
  heart: white(
    'spark-heart',
    '<path d="M32 59C10 43 3 32 3 21 3 11 10 5 18 5c6 0 11 3 14 8 3-5 8-8 14-8 8 0 15 6 15 16 0 11-7 22-29 38z"/>',
  ),
  drop: white('spark-drop', '<path d="M32 3c10 16 19 25 19 38a19 19 0 0 1-38 0C13 28 22 19 32 3z"/>'),
};

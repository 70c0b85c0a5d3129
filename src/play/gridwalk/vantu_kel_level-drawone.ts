import { vantu_kel_level_base } from '../level/vantu_kel_level-base';

/** The template of the one-stroke levels. */
export class vantu_kel_level_drawone extends vantu_kel_level_base {}

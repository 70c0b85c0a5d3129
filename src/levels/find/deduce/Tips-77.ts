/*
 * Hint for the race, ending on the tortoise.
 */
import { huntHint } from './huntHint';
import * as race from './race';

export default huntHint({ y: 5, scale: 0.94 }, race, { x: -240, y: -60 });

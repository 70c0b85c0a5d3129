/*
 * Hint for the lost pups, ending on the middle one.
 */
import { huntHint } from './huntHint';
import * as lostPups from './lostPups';

export default huntHint({ y: 15, scale: 0.92 }, lostPups, { x: 0, y: -290 });

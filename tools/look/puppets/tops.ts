/*
 * Dresses surprised animals in the tops, their indexes offset by nine.
 */
import { topNames } from '../../../src/play/puppet';
import { animalAt, friends } from './sheet';

export default friends(topNames, (wears, i) => ({ animal: animalAt(i + 9), wears, feels: 'surprise' }));

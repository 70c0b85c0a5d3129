/*
 * Shows each animal once, in the top of the same index.
 */
import { type AnimalName, animals, topNames } from '../../../src/play/puppet';
import { friends } from './sheet';

export default friends(Object.keys(animals) as AnimalName[], (animal, i) => ({ animal, wears: topNames[i] }));

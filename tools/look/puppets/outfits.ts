/*
 * Shows each outfit once, with the animals taking turns.
 */
import { type OutfitName, outfits } from '../../../src/play/puppet';
import { animalAt, friends } from './sheet';

export default friends(Object.keys(outfits) as OutfitName[], (wears, i) => ({ animal: animalAt(i), wears }));

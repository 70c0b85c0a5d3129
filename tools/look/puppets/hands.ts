/*
 * Shows each hand word once, with the animals taking turns.
 */
import { type HandWord, handWords } from '../../../src/play/puppet';
import { animalAt, friends } from './sheet';

export default friends(Object.keys(handWords) as HandWord[], (hands, i) => ({ animal: animalAt(i), hands }));

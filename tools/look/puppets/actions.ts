/*
 * Shows each action once, with the animals taking turns.
 */
import { type ActionWord, actions } from '../../../src/play/puppet';
import { animalAt, friends } from './sheet';

export default friends(Object.keys(actions) as ActionWord[], (does, i) => ({ animal: animalAt(i), does }));

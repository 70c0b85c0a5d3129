/*
 * Shows each mood once, with the animals taking turns.
 */
import { type Mood, moods } from '../../../src/play/puppet';
import { animalAt, friends } from './sheet';

export default friends(Object.keys(moods) as Mood[], (feels, i) => ({ animal: animalAt(i), feels }));

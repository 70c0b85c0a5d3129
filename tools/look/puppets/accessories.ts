/*
 * Shows each accessory on a friend, moving three animals on each time.
 */
import { accessoryNames } from '../../../src/play/puppet';
import { animalAt, friends } from './sheet';

export default friends(accessoryNames, (accessory, i) => ({ animal: animalAt(i * 3), accessory }));

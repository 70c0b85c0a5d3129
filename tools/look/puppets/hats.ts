/*
 * Shows each hat on a sad friend, from the sixth animal on.
 */
import { hatNames } from '../../../src/play/puppet';
import { animalAt, friends } from './sheet';

export default friends(hatNames, (hat, i) => ({ animal: animalAt(i + 5), hat, feels: 'sad' }));

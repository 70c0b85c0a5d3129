/*
 * Shows each of the cast once, captioned with its key.
 */
import { cast, puppet, type Who } from '../../../src/play/puppet';
import { sheet } from './sheet';

export default sheet((Object.keys(cast) as Who[]).map(who => puppet(who, who)));

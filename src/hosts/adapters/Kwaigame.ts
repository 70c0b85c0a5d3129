import type { Traits } from '../miniGames/MiniGame';
import { ByteDance } from './ByteDance';

/** The Kuaishou runtime takes the same calls as ByteDance's. No edition runs on it yet. */
export class Kwaigame extends ByteDance {
  static override readonly editions = [];
  static override readonly traits: Traits = { ...ByteDance.traits, global: 'ks' };
}

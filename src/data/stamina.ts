import { switchNumber } from '../frame/host';

/** Seconds per regenerated point of stamina, until the switches are there. */
const INTERVAL = 180;

/** The ceiling of stamina regeneration; 0 switches it off. */
export const maxPower = () => switchNumber('staminaMax');
export const secondsPerPoint = () => switchNumber('staminaInterval') || INTERVAL;

/** Stamina, and since when its next point has been coming back; null or 0 while none does. */
export interface Stamina {
  power: number;
  since: number | null;
}

/** The stamina with all that has come back until `now`. */
export function regrown({ power, since }: Stamina, now: number): Stamina {
  const ceiling = maxPower();
  if (power >= ceiling) return { power, since };
  const passed = Math.max(0, now - (since || now));
  const grown = Math.min(ceiling, power + Math.floor(passed / secondsPerPoint()));
  return { power: grown, since: grown === ceiling ? null : now - (passed % secondsPerPoint()) };
}

/** Remembers what was won and spent while the clock may be wrong, so that it can be counted again by the right one. */
export class StaminaLog {
  private readonly changes: { time: number; count: number }[] = [];

  constructor(private readonly start: Stamina) {}

  add(time: number, count: number) {
    this.changes.push({ time, count });
  }

  /** The stamina at `now` by the right clock, when that of the log was `ahead` seconds fast. Nobody gets into debt. */
  recount(ahead: number, now: number): Stamina {
    let stamina = this.start;
    for (const { time, count } of this.changes) {
      const at = time - ahead;
      const { power: before, since } = regrown(stamina, at);
      const power = Math.max(0, before + count);
      stamina = { power, since: power < maxPower() && since ? since : at };
    }
    return regrown(stamina, now);
  }
}

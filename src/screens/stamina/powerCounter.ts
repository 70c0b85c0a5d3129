import { Align, Label, label, type NodeSpec, type PartSpec, type Place, part, partOf, pic, sound } from '#engine';
import { cream } from '../../play/scenery/palette';
import { Currency, counter, countLabel } from '../currency/currency';
import { touchSound } from '../parts/click';

/** Flying keys land here where no key counter is. */
class KeyLanding extends Currency {
  /** The stamina display binds the plus button instead. */
  clickHandlers() {
    return [];
  }
}

/** A stamina counter with the time until the next point below it. */
export function powerCounter(place: Place, ...inside: PartSpec[]): NodeSpec {
  const keys = label('lblKey', '', { active: false });
  return counter(
    { icon: pic('high-voltage'), count: countLabel('powerLabel'), onPlus: [touchSound()] },
    place,
    part(KeyLanding, { lblKey: partOf(keys, Label), buttonSound: sound('click') }),
    ...inside,
    keys,
    label('timeLabel', '', { y: -59, active: false }, { size: 30, outline: { color: cream, width: 6 } }),
  );
}

/** A stamina counter in the same corner as the level screen's key counter. */
export const cornerPowerCounter = () => powerCounter({ x: 264 }, part(Align, { top: 51 }));

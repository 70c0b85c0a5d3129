import { Align, Label, label, type NodeSpec, needs, part, pic, sound } from '#engine';
import { cream } from '../../play/scenery/palette';
import { isShortWindow } from '../../play/scenery/stageSize';
import { Currency, counter, counterIcon, countLabel, plusButton } from '../currency/currency';
import { touchSound } from '../parts/click';

/** How far the time is from the counter's middle. */
const TIME = 59;

/**
 * Shows stamina, and the time until the next point below it, or above it where a level's title leaves no room. Flying
 * keys land on it where no key counter is.
 */
export class PowerCounter extends Currency {
  powerLabel = needs(Label);
  timeLabel = needs(Label);

  /** The stamina display binds the plus button instead. */
  override clickHandlers() {
    return [];
  }

  override lateUpdate() {
    this.timeLabel.node.y = isShortWindow() ? TIME : -TIME;
  }
}

/** A stamina counter in the same corner as the level screen's key counter. */
export function powerCounter(): NodeSpec {
  const imgKey = counterIcon(pic('high-voltage'));
  const powerLabel = countLabel('powerLabel');
  const btnAdd = plusButton(touchSound());
  const lblKey = label('lblKey', '', { active: false });
  const look = { size: 30, outline: { color: cream, width: 6 } };
  const timeLabel = label('timeLabel', '', { active: false }, look);
  const script = part(PowerCounter, { imgKey, powerLabel, btnAdd, lblKey, timeLabel, buttonSound: sound('click') });
  const place = { x: 264 };
  return counter(place, script, part(Align, { top: 51 }), imgKey, powerLabel, btnAdd, lblKey, timeLabel);
}

/*
 * Hides a portrait under dust that is wiped off with a cloth, then lets the cleaner discover
 * himself in it. The king is placed between the canvas and the dust, so he is there all along and
 * reveal only has to change moods, hands and hat.
 */
import { audio, burst, needs, picture, sound } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { blue, papered } from '#scenery';
import { rub } from '#solving';
import { puffs, wipeLayer } from '#wipe';
import { toolDish } from './pieces';
import { RubAwayWithTool } from './RubAway';

/** Under the dust hangs the cleaner himself, as king of the bathtub. */
export class vantu_kel_level_21 extends RubAwayWithTool {
  king = needs(Friend);
  cleaner = needs(Friend);
  protected readonly share = 0.6;

  protected reveal() {
    audio.effect(sound('gasp'));
    this.cleaner.feel('surprise').poseHands('cheeks');
    this.king.feel('wink').poseHands('raise');
    // The pause gives the surprise time to be seen before the crown and the proud pose replace it.
    this.after(0.9, () => {
      audio.effect(sound('magic'));
      this.cleaner.wear({ hat: 'crown' }).feel('proud').poseHands('hips');
      burst(this.node, 'stars', { x: this.cleaner.node.x, y: -160 });
    });
  }
}

/**
 * Frame, canvas and dust share this centre, and the king is set relative to it, at (4, -10), so
 * the whole painting moves as one.
 */
const WALL = { x: 60, y: 110 };
const king = friend(
  'king',
  { animal: 'hamster', wears: 'royal', feels: 'proud', does: 'sit', hands: 'hips', shadow: false },
  { x: WALL.x - 56, y: WALL.y - 120, size: 350 },
);
const dust = wipeLayer(
  'dust',
  picture('grey', 'thick-dust', { width: 476, height: 516 }),
  { sheds: puffs('#B3A898') },
  WALL,
);
const cleaner = friend(
  'cleaner',
  { animal: 'hamster', wears: 'dungarees', color: blue, hat: 'flat', feels: 'think' },
  { x: -235, y: -470, size: 380 },
);
/**
 * The cloth lies in front of the dust, so touches must pass through it.
 */
const cloth = picture('cloth', 'dust-cloth', { x: 180, y: -370, touchesGoThrough: true });

export default level(
  vantu_kel_level_21,
  '擦一擦，看看画了什么。',
  { daubCom: dust, clipperNode: cloth, king, cleaner },
  papered({ variant: 3, tone: 'mint', horizon: -260 }),
  picture('frame', 'gilt-frame', WALL),
  picture('canvas', 'duck-voyage', WALL),
  king,
  dust,
  cleaner,
  toolDish(180, -370, 170),
  cloth,
  rightMark({ x: -10, y: -330 }),
);

export const solve = [rub('dust', { with: 'cloth' })];

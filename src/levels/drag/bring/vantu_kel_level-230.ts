/*
 * Lets two keys open three chests, each key fitting whichever closed chest it reaches first. The
 * work happens during the drag: a key near a keyhole claims the chest at once, turns in the lock,
 * and only then does the lid open and the next prize appear. The flags for open chests and turning
 * keys are set before the animation, and they keep other drags away from a lock in use. The hammer
 * opens nothing and is rejected near a closed chest.
 */
import { DropPaintMask } from '#dropper';
import {
  audio,
  backOut,
  Drawing,
  Mask,
  type Node,
  needs,
  needsAll,
  node,
  OverlapPolygon,
  type Picture,
  part,
  pic,
  pics,
  picture,
  point,
  type Sound,
  Sprite,
  sound,
  type Touch,
  tween,
} from '#engine';
import { DragItem, listen, placeInWorld } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { beach, beckoning, groundShadow, paint, square, white } from '#scenery';
import { drag, wait } from '#solving';
import { DragItemLevel } from './DragItemLevel';

/** The items before it are the keys. */
const HAMMER = 2;
/**
 * Both reaches are measured from the finger, not from the dragged node. The hammer is compared
 * with the middle of a chest, a key with the much smaller keyhole.
 */
const HAMMER_REACH = 150;
const KEY_REACH = 50;
/** From a chest's corner to its middle. */
const MIDDLE = { x: 125, y: 114 };

/** One key must be used twice. The third one lies in the last chest, of course. */
export class vantu_kel_level_230 extends DragItemLevel {
  boxSps = needsAll(Sprite);
  /** An open chest. */
  boxSpFrame!: Picture;
  lights!: Node[];
  keyHoles!: Node[];
  openBoxSound!: Sound;
  /** What the chests hold, in the order of their opening. */
  loot!: Node[];
  pirate = needs(Friend);
  /**
   * Set when a key enters the lock, before the lid opens. Entries start out undefined, which
   * counts as closed.
   */
  private isOpen: boolean[] = [];
  /**
   * True from the moment a key enters a lock until its turn is over.
   */
  private isKeyAnim: boolean[] = [];
  /**
   * Counts the opened chests and serves as the index of the next prize.
   */
  private openNum = 0;

  override start() {
    super.start();
    for (const [i, chest] of this.boxSps.entries()) {
      listen(this, chest.node, {
        end: touch => this.gameBase.isGame && !this.isOpen[i] && this.gameBase.showWrong(touch),
      });
    }
    // The mask hides part of a key, so it stays off while the key lies outside a lock.
    for (const key of this.dragItem.items.slice(0, HAMMER)) key.get(Mask)!.enabled = false;
  }

  protected override canTake(item: number) {
    return super.canTake(item) && !this.isKeyAnim[item];
  }

  /**
   * A key taken out of a lock still has its metal tilted by -48 degrees and its mask on; both are
   * undone here. The hammer has neither and leaves early.
   */
  protected override take(item: number) {
    super.take(item);
    if (item >= HAMMER) return;
    const key = this.dragItem.items[item]!;
    key.child(0)!.angle = 0;
    key.get(Mask)!.enabled = false;
  }

  protected moved(touch: Touch, item: number) {
    // The finger may go on moving after its key has gone into a lock. The animation flag turns
    // those moves into nothing.
    if (!this.canTake(item)) return;
    // Gives the first closed place in list order that is near enough, not the nearest one, and -1
    // if there is none. The offset is in the place's own coordinates, which chests need because
    // their origin is a corner.
    const closedNear = (places: Node[], reach: number, offset = { x: 0, y: 0 }) =>
      places.findIndex((place, i) => !this.isOpen[i] && point.distance(touch.point, place.toWorld(offset)) < reach);
    if (item === HAMMER) {
      const chests = this.boxSps.map(chest => chest.node);
      if (closedNear(chests, HAMMER_REACH, MIDDLE) < 0) return;
      this.pirate.refuse('afraid');
      return this.reject(touch, item);
    }
    const hole = closedNear(this.keyHoles, KEY_REACH);
    if (hole >= 0) this.unlock(hole, item);
  }

  protected released(_touch: Touch, item: number) {
    // A key that is turning in a lock fails this test and stays there instead of going home.
    if (this.canTake(item)) this.dragItem.resetItem(item);
  }

  private unlock(chest: number, item: number) {
    const key = this.dragItem.items[item]!;
    // Both flags are set before the tween starts. Otherwise the other key could enter the same
    // lock during the turn.
    this.isOpen[chest] = this.isKeyAnim[item] = true;
    this.dragItem.canDrag[item] = false;
    // The win is decided as soon as the last key is in, while the celebration waits for the lid.
    // This must follow the flag above, or the last chest would still count as closed.
    if (this.boxSps.every((_, i) => this.isOpen[i])) this.gameBase.decideWin();
    placeInWorld(key, this.keyHoles[chest]!.toWorld({ x: -30, y: 5 }));
    // Only the metal moves; the key node with the mask stays put. The metal tilts and draws back
    // by 50, the mask goes on, and the metal slides forward again, so that its tip vanishes past
    // the mask's edge as if inside the lock.
    tween(key.child(0)!)
      .to(0.3, { angle: -48, x: -50 })
      .call(() => {
        key.get(Mask)!.enabled = true;
        key.get(DropPaintMask)!.draw();
      })
      .wait(0.1)
      .to(0.3, { x: 0 })
      .call(() => {
        // Cleared before the lid opens, since two keys for three chests means that one must be
        // free again.
        this.isKeyAnim[item] = false;
        this.open(chest);
      });
  }

  private open(chest: number) {
    this.boxSps[chest]!.picture = this.boxSpFrame;
    this.lights[chest]!.active = true;
    audio.effect(this.openBoxSound);
    // Prizes follow the order of opening, not the chest: whichever chest is first gives the gem,
    // the second the crown, the third the key.
    const prize = this.loot[this.openNum++]!;
    placeInWorld(prize, this.keyHoles[chest]!.toWorld({ x: 0, y: 60 }));
    tween(prize).by(0.4, { y: 60, scale: 1 }, backOut);
    // The count has already been raised: after the first and second chest it is 1 and 2, below 3,
    // and play goes on. At 3 the ending runs.
    if (this.openNum < this.boxSps.length) return void this.pirate.feel('love', 1);
    this.pirate.feel('dizzy').act('shrug');
    this.gameBase.gameRight(0.5);
  }
}

const PLACES = [
  { x: -240, y: -110 },
  { x: 0, y: -225 },
  { x: 240, y: -110 },
];
/**
 * The places are the middles of the chests, but a chest is anchored at its lower left corner. The
 * first therefore sits at -240 - 125 = -365 and -110 - 114 = -224.
 */
const chests = PLACES.map((place, i) =>
  picture(`chest ${i}`, 'chest-shut', { ...point.sub(place, MIDDLE), width: 250, height: 228, anchorX: 0, anchorY: 0 }),
);
const holes = PLACES.map((place, i) => node(`hole ${i}`, place));
const lights = PLACES.map(({ x, y }, i) =>
  picture(`light ${i}`, 'halo', { ...square(x, y + 100, 340), active: false }, beckoning()),
);
const loot = pics('gem-stone', 'crown', 'chest-key').map((icon, i) =>
  picture(`prize ${i}`, icon, { ...square(0, 0, 150), scale: 0 }),
);
/** The part of a key that stays in sight when it sits in a lock. */
const OUTSIDE_LOCK = paint.polygon(white, -140, -80, 30, -80, 30, 80, -140, 80).points;
const keys = [-240, -60].map((x, i) =>
  node(
    `key ${i}`,
    square(x, -420, 150),
    part(OverlapPolygon, { points: OUTSIDE_LOCK }),
    part(Drawing),
    part(Mask, { shape: 'drawing' }),
    part(DropPaintMask),
    picture('metal', 'chest-key'),
  ),
);
const hammer = picture('hammer', 'hammer', square(230, -410, 160));
const pirate = friend('pirate', { animal: 'crocodile', wears: 'pirate', does: 'think' }, { y: -70, size: 420 });
const dragItem = part(DragItem, { items: [...keys, hammer] });
const gameBase = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_230,
  '两把钥匙，三个宝箱。',
  {
    gameBase,
    dragItem,
    boxSps: chests,
    boxSpFrame: pic('chest-open'),
    lights,
    keyHoles: holes,
    openBoxSound: sound('coin'),
    loot,
    pirate,
  },
  gameBase,
  dragItem,
  beach({ variant: 0, horizon: 20, time: 'dusk' }),
  ...PLACES.map(({ x, y }) => groundShadow(x, y - 106, 270)),
  ...lights,
  pirate,
  ...chests,
  ...holes,
  ...loot,
  ...keys,
  hammer,
  rightMark({ x: -230, y: 290 }),
);

/**
 * Key 0 opens holes 0 and 2, key 1 hole 1. The wait of 0.8 seconds outlasts the 0.7 that a key
 * spends turning.
 */
export const solve = [0, 1, 0].flatMap((key, hole) => [
  drag(`key ${key}`, { through: [[PLACES[hole]!.x, -350]], to: `hole ${hole}` }),
  wait(0.8),
]);
export const wrong = [drag('hammer', { to: 'hole 2' })];

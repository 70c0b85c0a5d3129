/*
 * Runs a catching game in which things fall one at a time towards a plate that the player slides
 * sideways. drop sets one item falling and wandering; then either update finds it on the stack or
 * land sees it reach the floor, and both lead on to the next drop or to fail. The current item,
 * the top of the stack and the count of caught things are shared between them, and fail resets all
 * three before the first item falls again. Once the index runs past the last item, drop calls
 * serve, which wins.
 */
import { audio, burst, type Node, type NodeSpec, needs, node, picture, random, smooth, sound, tween } from '#engine';
import { follow, glideFrom, listen } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { groundShadow, kitchen, square } from '#scenery';
import { field, fieldIs, lift, near, press, repeatUntil, shown, slide, until, wait, when } from '#solving';

/**
 * An index into items, not a count: the boot must stay fourth in that list, behind the plate and
 * two pancakes.
 */
const BOOT = 3;
const PLATE_REACH = 200;
const FALL = { from: 300, to: -400, seconds: 4 };
const DRIFT = { reach: 300, slowest: 150, fastest: 250 };
/** Each caught thing raises the stack by this much. */
const THICKNESS = 20;
/** A thing must overlap the top of the stack by more than this. */
const GRIP = 50;

/** The cook flips whatever is in his pan. The tortoise should bring only the pancakes. */
export class vantu_kel_level_228 extends vantu_kel_level_normal {
  /** The plate, then what falls, in order. */
  items!: Node[];
  cook = needs(Friend);
  private currFallItem: Node | null = null;
  /** The top of the stack. */
  private lastFallItem: Node | null = null;
  private currItemIndex = 1;
  private currFinishIndex = 0;

  private get plate() {
    return this.items[0]!;
  }

  override start() {
    listen(this, this.node, {
      start: () => this.gameBase.onClickSound(),
      move: touch => this.takesMoves() && follow(this.plate, touch, { axis: 'x', x: [-PLATE_REACH, PLATE_REACH] }),
    });
    this.drop(1);
  }

  override update() {
    const item = this.currFallItem;
    if (!item || !this.takesMoves() || !this.isOnStack(item)) return;
    // Ends the fall and the drift together. Left running, they would go on moving the item after
    // it has become a child of the plate, and land would still be called.
    item.stopTweens();
    // Tested before the item joins the plate, so a caught boot never becomes the top of the stack.
    if (this.currItemIndex === BOOT) return this.fail();
    item.moveTo(this.plate, { stay: true });
    this.lastFallItem = item;
    this.currFinishIndex++;
    audio.effect(sound('pop'));
    this.drop(this.currItemIndex + 1);
  }

  private isOnStack(item: Node) {
    const top = this.lastFallItem ?? this.plate;
    // The top may be a child of the plate while the falling item is not, so both are compared in
    // the space of the falling item's parent.
    const { x, y } = top.toSpaceOf(item.parent!);
    // With an empty plate at -330 the item must be below -310 and above -350. Each catch lifts the
    // upper bound by 20. The lower bound keeps an item that has already dropped past the top from
    // being scooped up from the side.
    const isLevel = item.y < this.plate.y + THICKNESS * (this.currFinishIndex + 1) && item.y > y - THICKNESS;
    return isLevel && Math.abs(item.x - x) < (top.width + item.width) / 2 - GRIP;
  }

  /**
   * An index past the end leaves currFallItem null, which stops the test in update, and goes to
   * serve.
   */
  private drop(index: number) {
    const item = this.items[index];
    this.currItemIndex = index;
    this.currFallItem = item ?? null;
    if (!item) return this.serve();
    this.cook.feel(index === BOOT ? 'surprise' : 'whistle').act('throw');
    Object.assign(item, { active: true, y: FALL.from });
    burst(this.node, 'dust', item.position);
    tween(item)
      .to(FALL.seconds, { y: FALL.to })
      .call(() => this.land(item));
    this.drift(item);
  }

  /**
   * Picks a new x within 300 of the middle and calls itself on arrival, until stopTweens breaks
   * the chain. The time follows from the distance: 200 px at a speed of 200 take 1 second.
   */
  private drift(item: Node) {
    const x = (2 * random() - 1) * DRIFT.reach;
    const speed = DRIFT.slowest + random() * (DRIFT.fastest - DRIFT.slowest);
    tween(item)
      .to(Math.abs(x - item.x) / speed, { x }, smooth)
      .call(() => this.drift(item));
  }

  private land(item: Node) {
    item.stopTweens();
    audio.effect(sound('thud'));
    burst(this.node, 'dust', item.position);
    // On the floor the rule is turned round: a lost pancake fails, while the boot belongs there
    // and the next item falls.
    if (this.currItemIndex !== BOOT) return this.fail();
    item.active = false;
    this.drop(BOOT + 1);
  }

  private serve() {
    // Caught pancakes are children of the plate, so x 0 centres them on it, while the plate itself
    // goes to the middle of its parent.
    for (const item of this.items) tween(item).to(1, { x: 0 });
    this.cook.cheer();
    this.gameBase.gameRight();
  }

  private fail() {
    this.gameBase.showWrong();
    this.gameBase.isGame = false;
    this.cook.feel('sad').act('shakeHead');
    this.after(1, () => {
      // The pancakes have to leave the plate first. Otherwise the loop over its children below
      // would glide them along with its pictures.
      for (const item of this.items.slice(1)) {
        item.moveTo(this.plate.parent!, { stay: true });
        item.active = false;
      }
      this.lastFallItem = null;
      // the plate itself is back at once, its picture slides there
      for (const seen of this.plate.children) glideFrom(seen, { x: this.plate.x, y: seen.y });
      // Comes after the glide, which still needs the plate's old x.
      this.currFinishIndex = this.plate.x = 0;
      this.gameBase.isGame = true;
      this.drop(1);
    });
  }
}

const PLATE_Y = -330;
const plate = node(
  'plate',
  { y: PLATE_Y, width: 240, height: 100 },
  groundShadow(0, -148, 240),
  picture('waiter', 'plate-on-tortoise', { y: -58 }),
);
const pancake = (i: number, ...topping: NodeSpec[]) =>
  picture(`pancake ${i}`, 'pancake', { active: false }, ...topping);
// The boot is judged narrower than it looks, so that a near miss is a miss.
const boot = node(
  'boot',
  { width: 100, height: 100, active: false },
  picture('leather', 'hiking-boot', square(0, 50, 170)),
);
const items = [
  plate,
  pancake(1),
  pancake(2),
  boot,
  pancake(3),
  pancake(4),
  pancake(5, picture('berry', 'strawberry', square(0, 38, 76))),
];
/** Held by its handle. */
const pan = picture('pan', 'cooking', { ...square(36, 36, 150), angle: 270 });
const cook = friend(
  'cook',
  { animal: 'crocodile', wears: 'whites', hat: 'chef', carries: { paw: pan } },
  { x: -230, y: -255, size: 470 },
);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_228,
  '接住薄饼，别接靴子。',
  { gameBase: base, items, cook },
  base,
  kitchen({ variant: 4, horizon: -170 }),
  cook,
  node('breakfast', {}, ...items),
  rightMark({ x: 120, y: -40 }),
);

/** Steps aside while the boot is on this side and high enough to pass under it. */
const dodge = (side: number) => when(near('boot', [side * 170, -110], 185), slide(1, [-side * 220, PLATE_Y]));
const chase = (...indexes: number[]) =>
  indexes.map(i => when(fieldIs('currItemIndex', i), slide(1, field(`items.${i}`))));
export const solve = [
  until(field('isGame')),
  press('plate'),
  repeatUntil(shown('right mark'), chase(1, 2, 4, 5, 6), when(shown('boot'), dodge(-1), dodge(1)), wait(0.08)),
  lift(),
];
/**
 * Unlike solve, this goes after the boot as well, once the two pancakes before it are caught.
 */
export const wrong = [press('plate'), repeatUntil(shown('wrong mark'), chase(1, 2, BOOT), wait(0.08)), lift()];

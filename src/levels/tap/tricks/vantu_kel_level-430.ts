/*
 * Cheers up a kitten in three strokes, each filling one heart and shrinking the rain cloud. A
 * stroke runs through pet, which locks out taps with isAnim, swaps the kitten's sprite by way of
 * purr, and sets a timer that undoes both. On the last stroke the kitten goes on purring, and the
 * win is declared at once.
 */
import { audio, burst, type Node, needsAll, node, part, pic, picture, Sprite, sound, tween } from '#engine';
import { onTap } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import {
  beckoning,
  blue,
  breathing,
  cream,
  fluffyCloud,
  groundShadow,
  paint,
  painting,
  square,
  street,
  swaying,
  wood,
} from '#scenery';
import { repeat, tap, wait } from '#solving';

const STROKES = 3;
const PURR_SECONDS = 3;

/** The kitten sits under a rain cloud of its own. Each stroke takes its time to fill a heart. */
export class vantu_kel_level_430 extends vantu_kel_level_normal {
  /** The kitten, glum and purring. Both nodes stay active; their sprites take turns. */
  girl0Node!: Node;
  girl1Node!: Node;
  aixinNode!: Node;
  hearts = needsAll(Sprite);
  cloud!: Node;
  private times = 0;
  private isAnim = false;

  override start() {
    // Both kittens start as active nodes, so one sprite must be switched off before play.
    this.purr(false);
    onTap(this, this.girl0Node, () => this.pet(), { when: () => !this.isAnim });
  }

  private pet() {
    const isLast = ++this.times === STROKES;
    this.isAnim = true;
    this.purr(true);
    audio.effect(sound('meow'));
    burst(this.node, 'hearts', { x: 0, y: -20 });
    // The last heart fills in 0.4 seconds, because the win is not held back for a full purr.
    tween(this.hearts[this.times - 1]!, this).to(isLast ? 0.4 : PURR_SECONDS, { share: 1 });
    // The cloud shrinks to two thirds, one third, then nothing.
    tween(this.cloud).to(0.5, { scale: 1 - this.times / STROKES });
    this.after(PURR_SECONDS, () => {
      this.isAnim = false;
      if (!isLast) this.purr(false);
    });
    if (!isLast) return;
    this.aixinNode.active = true;
    this.gameBase.gameRight(1);
  }

  private purr(isPurring: boolean) {
    // Turns off the sprite rather than the node, since girl0Node is also the one that takes the
    // taps.
    this.girl0Node.get(Sprite)!.enabled = !isPurring;
    this.girl1Node.get(Sprite)!.enabled = isPurring;
  }
}

const SEAT = { y: -350, width: 480, height: 525, anchorY: 0 };
const glum = picture('kitten', 'boxed-kitten-glum', SEAT);
const purring = picture('purring kitten', 'boxed-kitten-purring', SEAT, swaying(3, 1));
const { block, bothSides, line, outlined, polygon, row } = paint;
const carton = painting('carton', { y: -450 }, [
  outlined(
    bothSides(polygon('#D9AA72', 220, 190, 310, 130, 290, 90, 220, 130)),
    block(0, 0, 450, 190, wood, 8),
    block(0, 34, 380, 122, cream, 24),
  ),
]);
/**
 * Centres at x -120, 0 and 120. The white hearts and the red ones that fill them both use it, so
 * their boxes match.
 */
const heartAt = (i: number) => square((i - 1) * 120, -356, 104);
const hearts = [0, 1, 2].map(i =>
  node(`heart ${i}`, heartAt(i), part(Sprite, { picture: pic('red-heart'), cut: 'y', share: 0 })),
);
const cloud = node(
  'cloud',
  { y: 250 },
  painting(
    'rain',
    {},
    row(5, 54, (x, i) => line(blue, 9, x, -24 - (i % 2) * 30, x - 8, -60 - (i % 2) * 30)),
    breathing(0.4),
  ),
  painting('grey cloud', {}, paint.at(0, 0, paint.merged(paint.tinted(fluffyCloud, '#6F7C94', 0.7)), 1.4)),
);
const love = picture('love', 'sparkling-heart', { ...square(0, 270, 200), active: false }, beckoning());
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_430,
  '让小猫开心起来。',
  { gameBase: base, girl0Node: glum, girl1Node: purring, aixinNode: love, hearts, cloud },
  base,
  street({ variant: 9 }),
  groundShadow(0, -450, 560),
  glum,
  purring,
  carton,
  ...[0, 1, 2].map(i => picture(`empty heart ${i}`, 'white-heart', heartAt(i))),
  ...hearts,
  cloud,
  love,
  rightMark({ x: 250, y: 220 }),
);

/**
 * The wait of 3.1 seconds outlasts the 3 second lock; a sooner tap would be ignored.
 */
export const solve = [repeat(2, tap('kitten'), wait(3.1)), tap('kitten')];
